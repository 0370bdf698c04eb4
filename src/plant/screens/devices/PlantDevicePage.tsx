/** The devices of the open plant, one kind at a time, and what can be done with them. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRows} from '@/domain/devices/rows/DeviceRows';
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
import {useAsk} from '@/store/useAsk';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {usePagedList, type PageOfRows} from '@/ui/lists/usePagedList';
import {SecondFrame} from '@/ui/SecondFrame';
import {PlantHeader} from '../PlantHeader';
import {usePlantPage} from '../plantPage';
import {FilterButton} from './FilterButton';

export function PlantDevicePage({navigation}: ScreenProps) {
  const ask = useAsk();
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const {plantId} = usePlantPage();
  const {may, hasFailed: isPlantUnknown, reload: askForPlant} = usePlantRecord(plantId);

  /** Absent while they are on their way. */
  const [kinds, setKinds] = useState<DeviceTypeItem[]>();
  const [wanted, setWanted] = useState<DeviceTypeItem>();
  const [status, setStatus] = useState(DeviceStatus.ALL);
  const shownOf = (offered: DeviceTypeItem[] = []) => offered.find(kind => kind === wanted) ?? offered[0];
  const kind = shownOf(kinds);

  const ofThisPlant = (record: PlantDeviceRecord) => {
    const device = listedDeviceOf(record);
    return {...device, plantId: device.plantId ?? plantId};
  };
  const loadDevices = (deviceType: string, answer: (result?: PageOfRows<ListedDevice>) => void) => {
    const deviceStatus = status === DeviceStatus.ALL ? undefined : status.key;
    ask(REQUEST_PLANT_DEVICE_LIST, {plantId, deviceType, deviceStatus}, (ok, devices) =>
      answer(ok && devices ? {rows: devices.map(ofThisPlant)} : undefined),
    );
  };

  const list = usePagedList<ListedDevice>({
    // All at once.
    pageSize: Infinity,
    question: `${plantId} ${wanted?.key} ${status.key}`,
    load: (_, answer) => {
      // It says what may be done with the devices.
      if (isPlantUnknown) askForPlant();
      // A device can be the last of its kind, or the first.
      ask(REQUEST_PLANT_DEVICE_TYPE_LIST, {plantId}, (ok, keys) => {
        if (!ok || !keys) return answer(undefined);
        const offered = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
        setKinds(offered);
        const shown = shownOf(offered);
        return shown ? loadDevices(shown.key, answer) : answer({rows: []});
      });
    },
  });

  const setUpMeter = ({deviceId, deviceSn, plantId: ownPlantId = plantId}: ListedDevice) =>
    navigateByMerge(navigation, 'MeterConfigPage', {plantId: ownPlantId, deviceId, deviceSn});

  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      {kinds?.length !== 0 && (
        <View style={styles.filters}>
          <FilterButton label="m1" choices={kinds ?? []} chosen={kind} onChange={setWanted} />
          {isBusiness && (
            <FilterButton
              label="device16"
              choices={getDeviceStatusList(true)}
              chosen={status}
              onChange={setStatus}
            />
          )}
        </View>
      )}
      <SecondFrame>
        <DeviceRows
          list={list}
          kind={kind?.key}
          navigation={navigation}
          onSetUpMeter={may(checkPlantIsCanConfigDevice) ? setUpMeter : undefined}
          may={may}
        />
      </SecondFrame>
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
