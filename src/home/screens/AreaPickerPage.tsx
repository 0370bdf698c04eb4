/** Chooses a region by going down from the countries: for a new plant, or to filter the plant list. */
import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {postBack, PostType} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {HeaderTextButton} from '@/common/screens/HeaderTextButton';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {i18nt} from '@/foundation/i18n/i18n';
import {getRegionList, resetRegionList} from '@/home/monitorActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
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
  const dispatch = useAppDispatch();
  const listed = useAppSelector(state => state.region.regionList);
  const [path, setPath] = useState<Region[]>(() => [
    {id: 0, name: i18nt('AreaPickerPage_268_1_0')},
    ...regions,
  ]);
  const [isLoaded, setLoaded] = useState(false);
  const {breadcrumb, ticked} = shownPath(path);

  const load = (under: Region['id']) => dispatch(getRegionList(under, ok => ok && setLoaded(true)));
  const open = (chosen: Region[]) => {
    setPath(chosen);
    load(listedUnder(chosen));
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

  const begin = useEffectEvent(() => load(listedUnder(path)));
  useEffect(() => {
    begin();
    return () => void dispatch(resetRegionList());
  }, [dispatch]);
  useLayoutEffect(() =>
    navigation.setOptions({headerRight: () => <HeaderTextButton title={i18nt('all12')} onPress={save} />}),
  );

  return (
    <>
      <LightStatusBar />
      <AreaPicker
        breadcrumbsDatas={breadcrumb}
        listDatas={isLoaded ? listed : undefined}
        choosedId={ticked}
        checkIsLastLevel={(totalLevel, level) => checkRegionIsLastLevel({totalLevel, level})}
        onBreadcrumbsItemClicked={open}
        onListItemClicked={choose}
      />
    </>
  );
}
