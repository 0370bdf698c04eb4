/** Finds devices by their serial numbers, among those of the account or of one plant, one kind at a time. */
import {useEffect, useEffectEvent, useState} from 'react';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {SearchPage} from '@/common/screens/search/SearchPage';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceKinds';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {Storage} from '@/foundation';
import {getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_PLANT_DEVICE_TYPE_LIST} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {FoundDevices, type FoundDevicesProps} from './list/FoundDevices';

export function DeviceSearchPage({navigation, route}: ScreenProps<{plantId?: PlantId} | undefined>) {
  const plantId = route.params?.plantId;
  const kinds = useKinds(plantId);
  // Outside the results, so that the next keyword is searched in the same kind first.
  const [activeIndex, setActiveIndex] = useState(0);

  return (
    <SearchPage historyKey={Storage.DEVICE_LIST_SEARCH_HISTORY} placeholder={i18nt('devicesearchpage_1')}>
      {keyword =>
        kinds && (
          <Results
            keyword={keyword}
            kinds={kinds}
            activeIndex={activeIndex}
            onChange={setActiveIndex}
            plantId={plantId}
            navigation={navigation}
          />
        )
      }
    </SearchPage>
  );
}

type ResultsProps = Pick<FoundDevicesProps, 'keyword' | 'plantId' | 'navigation'> & {
  kinds: string[];
  activeIndex: number;
  onChange: (index: number) => void;
};

/** People know a number and not always what it belongs to, so the next kind is tried where one has nothing. */
function Results({kinds, activeIndex, onChange, ...search}: ResultsProps) {
  const [left, setLeft] = useState(kinds.length - 1);
  const kind = kinds[activeIndex];
  if (!kind) return <EmptyDeviceList text={i18nt('devicesearchpage_3')} />;

  const lookFurther = () => {
    if (left === 0) return;
    setLeft(left - 1);
    onChange((activeIndex + 1) % kinds.length);
  };
  return (
    <>
      <ScrollTabBar
        data={kinds.map(parseDeviceTypeDesc)}
        activeIndex={activeIndex}
        onChange={index => {
          setLeft(0);
          onChange(index);
        }}
      />
      <FoundDevices {...search} kind={kind} isLast={left === 0} onNothing={lookFurther} />
    </>
  );
}

/** Keys of the kinds that the plant has, or that the device tab shows. */
function useKinds(plantId: PlantId | undefined) {
  const dispatch = useAppDispatch();
  const [kinds, setKinds] = useState<string[]>();

  const find = useEffectEvent(() => {
    if (plantId === undefined) {
      void getShownDeviceTypeList4Monitor().then(setKinds);
      return;
    }
    const known = getPlantAllSupportedDeviceTypeList().map(({key}) => key);
    dispatch({
      type: REQUEST_PLANT_DEVICE_TYPE_LIST,
      payload: {
        plantId,
        goNextCallback: (ok, keys) => setKinds(ok ? keys.filter(key => known.includes(key)) : []),
      },
    });
  });
  useEffect(() => find(), [plantId]);
  return kinds;
}
