/** The device types that support the self-check, and those of them that the user wants to see in the device lists. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {getItalyCheckDeviceType, saveItalyCheckDeviceType} from '@/domain/devices/selectedDeviceTypes';
import {type DeviceTypeItem, getItalyCheckSupportedDeviceTypeList} from '@/foundation/enums';

export const selfCheckDeviceTypes = getItalyCheckSupportedDeviceTypeList();

export async function loadSelectedDeviceTypes(): Promise<DeviceTypeItem[]> {
  const types = await getItalyCheckDeviceType();
  return selfCheckDeviceTypes.filter(({type}) => types.includes(String(type)));
}

export const saveSelectedDeviceTypes = (kinds: readonly DeviceTypeItem[]) =>
  saveItalyCheckDeviceType(kinds.map(({type}) => type));

/**
 * Returns the device types that the user has selected, or undefined while they are loading. Loads them each time the
 * page is opened or returned to, because the user can change them on another page.
 */
export function useSelectedDeviceTypes() {
  const [kinds, setKinds] = useState<DeviceTypeItem[]>();
  useFocusEffect(
    useCallback(() => {
      void loadSelectedDeviceTypes().then(setKinds);
    }, []),
  );
  return kinds;
}
