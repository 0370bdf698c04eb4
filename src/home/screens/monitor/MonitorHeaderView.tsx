/** What stands above the plant list of a business account: how it is filtered, and how it is sorted. */
import {i18nt} from '@/foundation/i18n/i18n';
import type {
  PlantFilterResult,
  PlantListParameter,
  PlantStatusCount,
} from '@/store/records/plantListDefaults';
import {FilterBar} from './FilterBar';
import {SortOptionBar} from './SortOptionBar';

type MonitorHeaderViewProps = {
  plantFilterResult: PlantFilterResult;
  plantStatusCountList: PlantStatusCount[];
  plantShownParamList: PlantListParameter[];
  plantSortBy: string;
  plantSortOrder: 'ASC' | 'DESC';
  isStatusHightlight: boolean;
  isParamsHighlight: boolean;
  isFilterBarHighlight: boolean;
  /** These three hear where a panel below the header begins. */
  handlePlantStatusButtonPress: (bottom: number) => void;
  handleParamsSelectButtonPress: (bottom: number) => void;
  onPlantFilterButtonPress: (bottom: number) => void;
  handleSortOptionPress: (key: string) => void;
};

export const MonitorHeaderView = ({
  plantFilterResult,
  plantStatusCountList,
  plantShownParamList,
  plantSortBy,
  plantSortOrder,
  isStatusHightlight,
  isParamsHighlight,
  isFilterBarHighlight,
  handlePlantStatusButtonPress,
  handleParamsSelectButtonPress,
  onPlantFilterButtonPress,
  handleSortOptionPress,
}: MonitorHeaderViewProps) => (
  <>
    <FilterBar
      statusTitle={statusText(plantFilterResult.status, plantStatusCountList)}
      statusCount={plantFilterResult.status.count}
      paramsTitle={plantShownParamList.map(({title}) => title).join(',')}
      statusHighlight={isStatusHightlight}
      paramsHighlight={isParamsHighlight}
      filterHighlight={isFilterBarHighlight}
      onStatusButtonPress={handlePlantStatusButtonPress}
      onParamsSelectedButtonPress={handleParamsSelectButtonPress}
      onFilterButtonPress={onPlantFilterButtonPress}
    />
    <SortOptionBar
      options={[{title: i18nt('MonitorListPage_327_1_0'), key: 'name'}, ...plantShownParamList]}
      order={plantSortOrder}
      currentOption={plantSortBy}
      onOptionPress={handleSortOptionPress}
    />
  </>
);

/** A page that opened the list on one status has given its key alone. */
const statusText = ({title, key}: PlantFilterResult['status'], statuses: PlantStatusCount[]) =>
  title || statuses.find(status => status.key === key)?.title || '';
