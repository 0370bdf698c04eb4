/** Chooses a region by going down from the countries: for a new plant, or to filter the plant list. */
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
  /** The way to the present choice, the country first. */
  regions?: Region[];
  /** The plant form names its field, the plant list its purpose. */
  type?: string;
  usage?: string;
};

const FORM_FIELD = 'region';

export function AreaPickerPage({navigation, route}: ScreenProps<AreaPickerParams>) {
  const {regions = [], type, usage} = route.params;
  const [path, setPath] = useState<Region[]>(() => [
    {id: 0, name: i18nt('AreaPickerPage_268_1_0')},
    ...regions,
  ]);
  const [parentRegionId, setParentRegionId] = useState(() => listedUnder(path));
  const offer = useAnswer(REQUEST_REGION_LIST, {parentRegionId});
  const {breadcrumb, ticked} = shownPath(path);

  const open = (chosen: Region[]) => {
    setPath(chosen);
    setParentRegionId(listedUnder(chosen));
  };
  const choose = (region: Region) => {
    const chosen = withRegion(path, region);
    if (checkRegionIsLastLevel(region)) setPath(chosen);
    else open(chosen);
  };
  const save = () => {
    const chosen = path.slice(1);
    postBack(
      navigation,
      type === FORM_FIELD
        ? {type, curParams: chosen}
        : {type: PostType.MODIFY_REGION, usage, regions: chosen},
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
        {...offerState(offer)}
        listDatas={offer.data}
        choosedId={ticked}
        checkIsLastLevel={(totalLevel, level) => checkRegionIsLastLevel({totalLevel, level})}
        onBreadcrumbsItemClicked={open}
        onListItemClicked={choose}
      />
    </>
  );
}
