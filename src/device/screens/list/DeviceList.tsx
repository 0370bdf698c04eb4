/*
 * Shows a paged list of devices of one type and leaves the rows and their actions to
 * DeviceListWithActions. Pages are requested through the store and turned into listed devices
 * before they reach the list. Setting up a meter is handled here, because the rights for its plant
 * have to be requested first.
 */
import {isScreenInFront} from '@/common/navigation/isScreenInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {useReloadStaleList} from '@/common/navigation/useReloadStaleList';
import {type ListedDevice, toListedDevice} from '@/domain/devices/listedDevice';
import {DeviceListWithActions} from '@/domain/devices/rows/DeviceListWithActions';
import {ApiConfig} from '@/foundation/config/apiConfig';
import type {DeviceTypeItem} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanConfigDevice} from '@/rights/plantRights';
import {REQUEST_MONITOR_DEV_LIST, REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {usePagedList} from '@/ui/lists/usePagedList';

/** The devices of one type from all plants of the account. */
export function DeviceList({kind, navigation}: {kind: DeviceTypeItem; navigation: Navigation}) {
  const request = useRequest();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  // The type serves as the query key and is also sent with each request, so the two must stay in
  // step.
  const list = usePagedList<ListedDevice>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    queryKey: kind.key,
    identify: ({deviceId}) => deviceId,
    // A failed request and one without a result both give undefined, which keeps them apart from a
    // page with no rows.
    load: (page, onResult) =>
      request(REQUEST_MONITOR_DEV_LIST, {deviceType: kind.key, page}, (ok, found) =>
        onResult(ok && found ? {...found, rows: found.data.map(toListedDevice)} : undefined),
      ),
  });
  useReloadStaleList(list.refreshState, list.reload);

  // Requests the plant on each press and opens the page only if its roles allow configuring;
  // otherwise a message says that access is denied. A device without a plant is ignored, as there
  // is nothing to check it against.
  const openMeterConfig = ({plantId, deviceId, deviceSn}: ListedDevice) => {
    if (plantId === undefined) return;
    request(REQUEST_PLANT_SIMPLE_INFO, {plantId}, (ok, plant) => {
      // The user may have left the screen before the answer arrives, and must not be taken to
      // another page or shown a message then.
      if (!ok || !isScreenInFront(navigation)) return;
      if (checkPlantIsCanConfigDevice(accountType, codeList, plant?.roleCode, plant?.entityRel)) {
        navigateByMerge(navigation, 'MeterConfigPage', {plantId, deviceId, deviceSn});
      } else showToast(i18nt('no_permission_to_access'));
    });
  };

  return (
    <DeviceListWithActions
      list={list}
      kind={kind.key}
      navigation={navigation}
      onSetUpMeter={openMeterConfig}
    />
  );
}
