/** Effect handler that loads the number of devices in an organisation's device library. */
import {getDeviceLibraryCardData} from '@/domain/devices/services/deviceService';
import {PermissionType} from '@/foundation/enums';
import {checkIsCanViewDeviceLibraryData} from '@/rights/deviceRights';
import {checkIsHasInnerPermission4B} from '@/rights/permissions';
import type {Action} from '@/store/action';
import {REQUEST_DEVICE_LIBRARY_CARD_DATA} from '@/store/actionTypes';
import {call, put, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {unknownDeviceCounts} from '@/store/slices/home';

/**
 * Turns a request for one device type into at most one `updateDeviceLibraryData` action. The
 * organisation's category decides whether the service is asked at all, and its timezone goes into
 * the request. The permission codes matter only afterwards, for the right to open the list.
 */
type LibraryRequest = {deviceType: string; isShowLoading?: boolean};

export function* getDataOfDeviceLibraryCard({payload}: Action<LibraryRequest>) {
  const {deviceType, isShowLoading} = payload;
  const {category, timezone} = yield* select(state => state.mine.organization);
  if (!checkIsCanViewDeviceLibraryData(category)) {
    // Without the right to see the data, placeholder counts are stored and no request is sent.
    yield* put({
      type: 'updateDeviceLibraryData',
      payload: {deviceType, ...unknownDeviceCounts, isOwnedViewListRight: false},
    });
    return;
  }

  // `||` also replaces an empty timezone, not just a missing one.
  const {status, data} = yield* withLoadingOverlay(isShowLoading, () =>
    call(() => getDeviceLibraryCardData({deviceType, timezone: timezone || 'PRC'})),
  );
  // After a failed request nothing is put, so the store keeps its earlier counts.
  if (!status) return;
  // Any of the three parts may be missing. Its counts then become undefined, not 0, while the
  // other parts are still stored.
  const {statusOverview, associationOverview, activeOverview} = data;
  const {codeList} = yield* select(state => state.permissionInfo);
  yield* put({
    type: 'updateDeviceLibraryData',
    payload: {
      deviceType,
      total: statusOverview?.allNumber,
      online: statusOverview?.onlineNumber,
      offline: statusOverview?.offlineNumber,
      alarm: statusOverview?.alertNumber,
      related: associationOverview?.associatedNumber,
      notRelated: associationOverview?.notAssociatedNumber,
      activeDay: activeOverview?.dayNumber,
      activeMonth: activeOverview?.monthNumber,
      activeYear: activeOverview?.yearNumber,
      isOwnedViewListRight: checkIsHasInnerPermission4B(PermissionType.DEVICE_LIBRARY_LIST, codeList),
    },
  });
}

export const deviceLibraryEffects = {[REQUEST_DEVICE_LIBRARY_CARD_DATA]: getDataOfDeviceLibraryCard};
