import {useLayoutEffect, useState} from 'react';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {offerState} from '@/common/screens/offerState';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_REGION_LIST} from '@/store/actionTypes';
import {useAnswer} from '@/store/useAnswer';
import {AreaPicker} from '@/ui/widgets/AreaPicker';
import {checkRegionIsLastLevel, listedUnder, shownPath, withRegion, type Region} from './region/regionPath';

type AreaPickerParams = {
  /** The selected region after the larger ones that contain it, so that the country is first. */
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
  const [parentRegionId, setParentRegionId] = useState(() => listedUnder(path));
  const regionQuery = useAnswer(REQUEST_REGION_LIST, {parentRegionId});
  const {breadcrumb, ticked: tickedId} = shownPath(path);

  const openPath = (newPath: Region[]) => {
    setPath(newPath);
    setParentRegionId(listedUnder(newPath));
  };
  const selectRegion = (region: Region) => {
    const newPath = withRegion(path, region);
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
      <LightStatusBar />
      <AreaPicker
        breadcrumbsDatas={breadcrumb}
        {...offerState(regionQuery)}
        listDatas={regionQuery.data}
        choosedId={tickedId}
        checkIsLastLevel={(totalLevel, level) => checkRegionIsLastLevel({totalLevel, level})}
        onBreadcrumbsItemClicked={openPath}
        onListItemClicked={selectRegion}
      />
    </>
  );
}
