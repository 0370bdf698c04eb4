/** The devices of one kind, page by page, in all plants of the account. */
import type {Navigation} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRows} from '@/domain/devices/rows/DeviceRows';
import {ApiConfig} from '@/foundation/config/apiConfig';
import type {DeviceTypeItem} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanConfigDevice} from '@/rights/plantRights';
import {REQUEST_MONITOR_DEV_LIST, REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {usePagedList} from '@/ui/lists/usePagedList';

export function DeviceList({kind, navigation}: {kind: DeviceTypeItem; navigation: Navigation}) {
  const dispatch = useAppDispatch();
  const rights = useAppSelector(state => state.permissionInfo);

  const list = usePagedList<ListedDevice>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: kind.key,
    identify: ({deviceId}) => deviceId,
    load: (page, answer) =>
      dispatch({
        type: REQUEST_MONITOR_DEV_LIST,
        payload: {
          deviceType: kind.key,
          page,
          callback: (ok, {total, data = []}) =>
            answer(ok ? {rows: data.map(listedDeviceOf), total} : undefined),
        },
      }),
  });

  const setUpMeter = ({plantId, deviceId, deviceSn}: ListedDevice) => {
    if (plantId === undefined) return;
    dispatch({
      type: REQUEST_PLANT_SIMPLE_INFO,
      payload: {
        plantId,
        goNextCallback: (ok, plant) => {
          if (!ok || !navigation.isFocused()) return;
          const {accountType, codeList} = rights;
          if (!checkPlantIsCanConfigDevice(accountType, codeList, plant?.roleCode, plant?.entityRel)) {
            showToast(i18nt('no_permission_to_access'));
            return;
          }
          navigateByMerge(navigation, 'MeterConfigPage', {plantId, deviceId, deviceSn});
        },
      },
    });
  };

  return <DeviceRows list={list} kind={kind.key} navigation={navigation} onSetUpMeter={setUpMeter} />;
}
