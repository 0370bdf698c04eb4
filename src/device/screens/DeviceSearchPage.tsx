/** Finds devices by their serial numbers, among those of the account or of one plant, one kind at a time. */
import {useEffect, useEffectEvent, useState} from 'react';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceSearch} from '@/domain/devices/search/DeviceSearch';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {Storage} from '@/foundation';
import {getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_PLANT_DEVICE_TYPE_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';

export function DeviceSearchPage({navigation, route}: ScreenProps<{plantId?: PlantId} | undefined>) {
  const plantId = route.params?.plantId;
  const kinds = useKinds(plantId);
  const {roleCode, entityRel} = useAppSelector(state => state.plantDetail.plantInfo);
  const open = useOpenDevice(navigation);

  /** Devices of a plant do not know what the account may do there. */
  const withRights = (device: ListedDevice) =>
    plantId === undefined ? device : {...device, plantId, roleCode, entityRel};

  return (
    <DeviceSearch
      historyKey={Storage.DEVICE_LIST_SEARCH_HISTORY}
      placeholder={i18nt('devicesearchpage_1')}
      kinds={kinds}
      plantId={plantId}
      onPress={device => open(withRights(device))}
    />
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
