import {useLayoutEffect, useState} from 'react';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getListRefreshProps} from '@/common/screens/getListRefreshProps';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_REGION_LIST} from '@/store/actionTypes';
import {useQuery} from '@/store/useQuery';
import {AreaPicker} from '@/ui/widgets/AreaPicker';
import {
  addRegionToPath,
  checkRegionIsLastLevel,
  getParentIdOfListedRegions,
  type Region,
  splitRegionPath,
} from './region/regionPath';

type AreaPickerParams = {
  /** The path to the selected region, from the country down, such as Germany, Bavaria, Munich. */
  regions?: Region[];
  /**
   * The plant form passes the name of its field as `type`, and the filter of the plant list passes `usage:
   * 'plantList'`. Both are returned with the selected regions, so that the opener recognises its request.
   */
  type?: string;
  usage?: string;
};

const FORM_FIELD = 'region';

/**
 * Lets the user select a region level by level, from the country down. Opened by the plant form and by the filter of
 * the plant list.
 */
export function AreaPickerPage({navigation, route}: ScreenProps<AreaPickerParams>) {
  const {regions = [], type, usage} = route.params;
  const [path, setPath] = useState<Region[]>(() => [
    {id: 0, name: i18nt('AreaPickerPage_268_1_0')},
    ...regions,
  ]);
  const [parentRegionId, setParentRegionId] = useState(() => getParentIdOfListedRegions(path));
  const regionQuery = useQuery(REQUEST_REGION_LIST, {parentRegionId});
  const {breadcrumb, ticked: tickedId} = splitRegionPath(path);

  const openPath = (newPath: Region[]) => {
    setPath(newPath);
    setParentRegionId(getParentIdOfListedRegions(newPath));
  };
  const selectRegion = (region: Region) => {
    const newPath = addRegionToPath(path, region);
    if (checkRegionIsLastLevel(region)) setPath(newPath);
    else openPath(newPath);
  };
  const save = () => {
    const selectedRegions = path.slice(1);
    postBack(
      navigation,
      type === FORM_FIELD
        ? {type, curParams: selectedRegions}
        : {type: PostType.MODIFY_REGION, usage, regions: selectedRegions},
    );
  };

  useLayoutEffect(() =>
    navigation.setOptions({headerRight: () => <HeaderTextButton title={i18nt('all12')} onPress={save} />}),
  );

  return (
    <>
      <ThemedStatusBar />
      <AreaPicker
        breadcrumbsDatas={breadcrumb}
        {...getListRefreshProps(regionQuery)}
        listDatas={regionQuery.data}
        choosedId={tickedId}
        checkIsLastLevel={(totalLevel, level) => checkRegionIsLastLevel({totalLevel, level})}
        onBreadcrumbsItemClicked={openPath}
        onListItemClicked={selectRegion}
      />
    </>
  );
}
