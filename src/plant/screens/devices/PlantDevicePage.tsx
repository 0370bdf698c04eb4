/** The devices of the open plant, one kind at a time, and what can be done with them. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRows} from '@/domain/devices/rows/DeviceRows';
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
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {usePagedList, type PageOfRows} from '@/ui/lists/usePagedList';
import {PlantHeader} from '../PlantHeader';
import {FilterButton} from './FilterButton';

export function PlantDevicePage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const plantId = useAppSelector(state => state.plantDetail.plantId) ?? undefined;
  const {roleCode, entityRel} = useAppSelector(state => state.plantDetail.plantInfo);

  const [kinds, setKinds] = useState<DeviceTypeItem[]>([]);
  const [wanted, setWanted] = useState<DeviceTypeItem>();
  const [status, setStatus] = useState(DeviceStatus.ALL);
  const shownOf = (offered: DeviceTypeItem[]) => offered.find(kind => kind === wanted) ?? offered[0];
  const kind = shownOf(kinds);

  const loadDevices = (deviceType: string, answer: (result?: PageOfRows<ListedDevice>) => void) =>
    dispatch({
      type: REQUEST_PLANT_DEVICE_LIST,
      payload: {
        plantId,
        deviceType,
        deviceStatus: status === DeviceStatus.ALL ? undefined : status.key,
        goNextCallback: (ok, devices) => answer(ok ? {rows: devices.map(listedDeviceOf)} : undefined),
      },
    });

  const list = usePagedList<ListedDevice>({
    // All at once.
    pageSize: Infinity,
    question: `${plantId} ${wanted?.key} ${status.key}`,
    // A device can be the last of its kind, or the first.
    load: (_, answer) =>
      dispatch({
        type: REQUEST_PLANT_DEVICE_TYPE_LIST,
        payload: {
          plantId,
          goNextCallback: (ok, keys) => {
            if (!ok) return answer(undefined);
            const offered = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
            setKinds(offered);
            const shown = shownOf(offered);
            return shown ? loadDevices(shown.key, answer) : answer({rows: []});
          },
        },
      }),
  });

  const mayConfigure = checkPlantIsCanConfigDevice(accountType, codeList, roleCode, entityRel);
  const setUpMeter = ({deviceId, deviceSn, plantId: ownPlantId = plantId}: ListedDevice) => {
    if (ownPlantId !== undefined) {
      navigateByMerge(navigation, 'MeterConfigPage', {plantId: ownPlantId, deviceId, deviceSn});
    }
  };

  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      {kind && (
        <View style={styles.filters}>
          <FilterButton choices={kinds} chosen={kind} onChange={setWanted} />
          {checkAccountIsBusiness(accountType) && (
            <FilterButton choices={getDeviceStatusList(true)} chosen={status} onChange={setStatus} />
          )}
        </View>
      )}
      <DeviceRows
        list={list}
        kind={kind?.key}
        navigation={navigation}
        onSetUpMeter={mayConfigure ? setUpMeter : undefined}
        // A device of a plant does not know what the account may do there.
        complete={device => ({...device, plantId: device.plantId ?? plantId, roleCode, entityRel})}
      />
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
