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
  /** `bottom` is the y position of the lower edge of the filter bar, where the panel opens. */
  handlePlantStatusButtonPress: (bottom: number) => void;
  handleParamsSelectButtonPress: (bottom: number) => void;
  onPlantFilterButtonPress: (bottom: number) => void;
  handleSortOptionPress: (key: string) => void;
};

/** The controls above the plant list of an organisation account, which filter and sort it. */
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
      statusTitle={getStatusTitle(plantFilterResult.status, plantStatusCountList)}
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

/** The status contains only a key if another page has opened the list with this status. */
const getStatusTitle = ({title, key}: PlantFilterResult['status'], statuses: PlantStatusCount[]) =>
  title || statuses.find(status => status.key === key)?.title || '';
