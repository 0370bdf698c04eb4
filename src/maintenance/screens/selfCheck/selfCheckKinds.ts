/** The kinds of devices that the self-check offers, and which of them the user wants to see. */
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

/** They may have changed when the user comes back to a page. */
export function useWantedKinds() {
  const [kinds, setKinds] = useState<DeviceTypeItem[]>();
  useFocusEffect(
    useCallback(() => {
      void loadWantedKinds().then(setKinds);
    }, []),
  );
  return kinds;
}
