/** Finds devices by their serial numbers, among those of the account or of one plant, one kind at a time. */
import {useEffect, useState} from 'react';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {DeviceSearch} from '@/domain/devices/search/DeviceSearch';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/shownKinds';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {Storage} from '@/foundation';
import {getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_PLANT_DEVICE_TYPE_LIST} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';

export function DeviceSearchPage({navigation, route}: ScreenProps<{plantId?: PlantId} | undefined>) {
  const plantId = route.params?.plantId;
  const kinds = useKinds(plantId);
  const open = useOpenDevice(navigation);

  return (
    <DeviceSearch
      historyKey={Storage.DEVICE_LIST_SEARCH_HISTORY}
      placeholder={i18nt('devicesearchpage_1')}
      kinds={kinds}
      plantId={plantId}
      onPress={device => open({...device, plantId: device.plantId ?? plantId})}
    />
  );
}

/** Keys of the kinds that the plant has, or that the device tab shows. */
function useKinds(plantId: PlantId | undefined) {
  const [shown, setShown] = useState<string[]>();
  useEffect(() => void getShownDeviceTypeList4Monitor().then(setShown), []);

  const ofPlant = useAnswer(REQUEST_PLANT_DEVICE_TYPE_LIST, plantId === undefined ? undefined : {plantId});
  if (plantId === undefined) return shown;
  const known = getPlantAllSupportedDeviceTypeList().map(({key}) => key);
  return ofPlant.hasFailed ? [] : ofPlant.data?.filter(key => known.includes(key));
}
