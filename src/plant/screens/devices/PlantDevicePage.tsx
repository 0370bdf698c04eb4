/*
 * Loads the device types of a plant, then the devices of one type, and shows them below filters
 * for the type and, in business accounts, for the status. Each load of the list asks for the types
 * first, because they decide which type is shown and therefore which devices to request. The
 * permissions come from the record of the plant and determine whether a meter can be set up.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {toListedDevice, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceListWithActions} from '@/domain/devices/rows/DeviceListWithActions';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {
  DeviceStatus,
  getDeviceStatusList,
  getPlantAllSupportedDeviceTypeList,
  type DeviceTypeItem,
} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanConfigDevice} from '@/rights/plantRights';
import {REQUEST_PLANT_DEVICE_LIST, REQUEST_PLANT_DEVICE_TYPE_LIST} from '@/store/actionTypes';
import type {PlantDeviceRecord} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {usePagedList, type PageResult} from '@/ui/lists/usePagedList';
import {DeferredContent} from '@/ui/DeferredContent';
import {PlantHeader} from '../PlantHeader';
import {usePlantPage} from '../plantPageContext';
import {FilterButton} from './FilterButton';

/** The tab of the plant page that lists the devices of one type, with the actions for each device. */
export function PlantDevicePage({navigation}: ScreenProps) {
  const request = useRequest();
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const {plantId} = usePlantPage();
  const {may, hasFailed: hasPlantFailed, reload: reloadPlant} = usePlantRecord(plantId);

  /** Undefined until the device types are loaded. */
  const [deviceTypes, setDeviceTypes] = useState<DeviceTypeItem[]>();
  // Stays undefined until the user picks a type. The type on display is derived by `getShownType`.
  const [selectedType, setSelectedType] = useState<DeviceTypeItem>();
  const [status, setStatus] = useState(DeviceStatus.ALL);
  // Keeps the chosen type while it is available and otherwise takes the first one; an empty list
  // gives undefined. It compares objects and not keys, so the options must be the same objects
  // after a reload.
  const getShownType = (availableTypes: DeviceTypeItem[] = []) =>
    availableTypes.find(kind => kind === selectedType) ?? availableTypes[0];
  const shownType = getShownType(deviceTypes);

  // A record may lack the ID of its plant; the plant of this page then takes its place.
  const createListedDevice = (record: PlantDeviceRecord) => {
    const device = toListedDevice(record);
    return {...device, plantId: device.plantId ?? plantId};
  };
  // The option for all statuses is sent as an undefined status, which means no filter. A failure
  // is reported as undefined, which differs from an empty list of rows.
  const loadDevices = (deviceType: string, onResult: (result?: PageResult<ListedDevice>) => void) => {
    const deviceStatus = status === DeviceStatus.ALL ? undefined : status.key;
    request(REQUEST_PLANT_DEVICE_LIST, {plantId, deviceType, deviceStatus}, (ok, devices) =>
      onResult(ok && devices ? {rows: devices.map(createListedDevice)} : undefined),
    );
  };

  // The key contains the chosen type, not the shown one. The first arrival of the types therefore
  // leaves the key as it is, while a choice by the user changes it.
  const list = usePagedList<ListedDevice>({
    // The service sends all devices of a type at once.
    pageSize: Infinity,
    queryKey: `${plantId} ${selectedType?.key} ${status.key}`,
    load: (_, onResult) => {
      // Also reload the record of the plant. It determines which actions the account may use.
      if (hasPlantFailed) reloadPlant();
      // Also reload the types: the last device of a type may have been removed, or the first one added.
      request(REQUEST_PLANT_DEVICE_TYPE_LIST, {plantId}, (ok, keys) => {
        // Ends the load as failed and leaves the known types in place, so the filters do not
        // vanish.
        if (!ok || !keys) return onResult(undefined);
        const availableTypes = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
        setDeviceTypes(availableTypes);
        // Uses the fresh list, because the state set just above is not visible until the next
        // render. If the plant has no types, the result is an empty list without a request for
        // devices.
        const shown = getShownType(availableTypes);
        return shown ? loadDevices(shown.key, onResult) : onResult({rows: []});
      });
    },
  });

  const setUpMeter = ({deviceId, deviceSn, plantId: ownPlantId = plantId}: ListedDevice) =>
    navigateByMerge(navigation, 'MeterConfigPage', {plantId: ownPlantId, deviceId, deviceSn});

  // The filters disappear only when the types are loaded and there are none. Before that,
  // `deviceTypes` is undefined, and the type button is shown but disabled.
  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      {deviceTypes?.length !== 0 && (
        <View style={styles.filters}>
          <FilterButton
            label="m1"
            options={deviceTypes ?? []}
            selected={shownType}
            onChange={setSelectedType}
          />
          {isBusiness && (
            <FilterButton
              label="device16"
              options={getDeviceStatusList(true)}
              selected={status}
              onChange={setStatus}
            />
          )}
        </View>
      )}
      <DeferredContent>
        <DeviceListWithActions
          list={list}
          kind={shownType?.key}
          navigation={navigation}
          onSetUpMeter={may(checkPlantIsCanConfigDevice) ? setUpMeter : undefined}
          may={may}
        />
      </DeferredContent>
    </View>
  );
}

const styles = StyleSheet.create({
  filters: {
    flexDirection: 'row',
    columnGap: spacing.s8,
    padding: spacing.s8,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
});
