import {useEffect, useState} from 'react';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {DeviceSearch} from '@/domain/devices/search/DeviceSearch';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/selectedDeviceTypes';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {Storage} from '@/foundation';
import {getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_PLANT_DEVICE_TYPE_LIST} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';

/** Searches for devices by serial number, in one plant or in all plants of the account. */
export function DeviceSearchPage({navigation, route}: ScreenProps<{plantId?: PlantId} | undefined>) {
  const plantId = route.params?.plantId;
  const kinds = useSearchableTypes(plantId);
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

/** Returns the keys of the device types to search in: those in the plant, or those that the "Device" tab shows. */
function useSearchableTypes(plantId: PlantId | undefined) {
  const [selectedKeys, setSelectedKeys] = useState<string[]>();
  useEffect(() => void getShownDeviceTypeList4Monitor().then(setSelectedKeys), []);

  const plantTypes = useQuery(REQUEST_PLANT_DEVICE_TYPE_LIST, plantId === undefined ? undefined : {plantId});
  if (plantId === undefined) return selectedKeys;
  const supportedKeys = getPlantAllSupportedDeviceTypeList().map(({key}) => key);
  return plantTypes.hasFailed ? [] : plantTypes.data?.filter(key => supportedKeys.includes(key));
}
