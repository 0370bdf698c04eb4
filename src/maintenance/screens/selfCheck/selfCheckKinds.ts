/** The device types that support the self-check, and those of them that the user wants to see in the device lists. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {getItalyCheckDeviceType, saveItalyCheckDeviceType} from '@/domain/devices/shownKinds';
import {getItalyCheckSupportedDeviceTypeList, type DeviceTypeItem} from '@/foundation/enums';

export const selfCheckKinds = getItalyCheckSupportedDeviceTypeList();

export async function loadWantedKinds(): Promise<DeviceTypeItem[]> {
  const types = await getItalyCheckDeviceType();
  return selfCheckKinds.filter(({type}) => types.includes(String(type)));
}

export const saveWantedKinds = (kinds: readonly DeviceTypeItem[]) =>
  saveItalyCheckDeviceType(kinds.map(({type}) => type));

/**
 * Returns the device types that the user has selected, or undefined while they are loading. Loads them each time the
 * page is opened or returned to, because the user can change them on another page.
 */
export function useWantedKinds() {
  const [kinds, setKinds] = useState<DeviceTypeItem[]>();
  useFocusEffect(
    useCallback(() => {
      void loadWantedKinds().then(setKinds);
    }, []),
  );
  return kinds;
}
