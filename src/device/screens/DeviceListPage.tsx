/*
 * Shows a bar of device types and the list of devices for the selected one. The types are first
 * read from the stored choice, and later replaced when the picker page returns a new one through
 * the route parameters. Both paths write to the same state, which also holds the selection made in
 * the bar.
 */
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import {PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getDeviceTypeDesc, parseDeviceTypeByKey} from '@/domain/devices/deviceTypes';
import {getShownDeviceTypeList4Monitor} from '@/domain/devices/selectedDeviceTypes';
import {type DeviceTypeItem, getPlantAllSupportedDeviceTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {SelectBar} from '@/ui/dialogs/SelectBar';
import {DeviceList} from './list/DeviceList';

/** The route parameter with which `DeviceTypePickerPage` returns the selected device types. */
export type DeviceTypeSelection = {type: typeof PostType.PICK_DEVICE_TYPE; data: DeviceTypeItem[]};

type DeviceTypes = {available: DeviceTypeItem[]; selected: DeviceTypeItem};

/** The "Device" tab: the devices of all plants, one device type at a time. */
export function DeviceListPage({
  navigation,
  route,
}: ScreenProps<{payload?: DeviceTypeSelection} | undefined>) {
  // Undefined until the types are known; the bar and the list are left out until then, while the
  // header already works.
  const [types, setTypes] = useState<DeviceTypes>();

  useEffect(() => {
    void getShownDeviceTypeList4Monitor().then(keys => {
      // The filter keeps the order of the supported types, not that of the chosen keys. The
      // selected type is the first key, so it need not be the first entry in the bar.
      const available = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
      // A choice that came back from the picker before this promise settled is kept.
      setTypes(current => current ?? {available, selected: parseDeviceTypeByKey(keys[0])});
    });
  }, []);

  usePostBack<DeviceTypeSelection>(route, ({type, data}) => {
    if (type !== PostType.PICK_DEVICE_TYPE) return;
    // Keeps the selected type if it is still among the returned ones, otherwise takes the first.
    // The picker must therefore return at least one type.
    setTypes(previous => ({
      available: data,
      selected: data.find(({key}) => key === previous?.selected.key) ?? data[0]!,
    }));
  });
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('business_plate_2')}
        right={
          <>
            <HeaderIconButton
              icon="seek"
              label={i18nt('devicesearchpage_2')}
              onPress={() => navigation.push('DeviceSearchPage')}
            />
            <HeaderIconButton
              icon="zidingyicanshu"
              label={i18nt('report88')}
              onPress={() => navigation.push('DeviceTypePickerPage')}
            />
          </>
        }
      />
      {types && (
        <>
          <SelectBar
            items={types.available}
            selected={types.selected}
            getTitle={getDeviceTypeDesc}
            onChange={selected => setTypes({...types, selected})}
          />
          <DeviceList kind={types.selected} navigation={navigation} />
        </>
      )}
    </View>
  );
}
