import type {Navigation} from '@/common/navigation/rootStack';
import {useNativeLoggerScreens} from '@/domain/devices/useNativeLoggerScreens';
import {Constant} from '@/foundation/config/constant';
import {DeviceType} from '@/foundation/enums';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, openOrReturnTo} from '@/foundation/platform/navigation';
import {
  REQUEST_ADD_DEVICE_TO_LIBRARY,
  REQUEST_ADD_GATEWAY,
  REQUEST_GATEWAY_LAST_INFO,
} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useRequest} from '@/store/useRequest';
import {useSave} from '@/store/useSave';
import {Dialog} from '@/ui/dialogs/Dialog';

const {SCAN_CODE_ACTION} = Constant;

export type ScanActionType = (typeof SCAN_CODE_ACTION)[keyof typeof SCAN_CODE_ACTION];

export type ScanParams = {
  actionType?: ScanActionType;
  /** The plant to which the data logger is added. */
  plantId?: PlantId;
  /** The screen to which the user returns, and which receives the data logger. */
  backTo?: string;
};

/** The route parameter `payload` with which the scanner returns to `backTo`. */
export type AddedLogger = {pageName: 'ScanPage'; sn?: string; inputSn: string; deviceId?: DeviceId};

/** Smaller times are in seconds since 1970, larger ones in milliseconds. */
const MIN_MILLISECONDS = 100_000_000_000;
/** Milliseconds. */
const RECENT_TIME = 900_000;

/** Returns whether a data logger has sent data in the last 15 minutes. */
export function hasSentDataRecently(lastDate: number | string | null | undefined, now = Date.now()): boolean {
  const time = Number(lastDate) || 0;
  return time > 0 && now - (time < MIN_MILLISECONDS ? time * 1000 : time) < RECENT_TIME;
}

type ScanOptions = {
  navigation: Navigation;
  params: ScanParams | undefined;
  /** Called before a native screen opens. */
  onOpen?: () => void;
};

/** `onStay` is called if the action opens no other screen, so that the user can scan the next code. */
type SerialNumberHandler = (sn: string, onStay?: () => void) => void;

/**
 * Returns the function `runScanAction`, which runs the action for which the scanner was opened, such as adding the data
 * logger with this serial number to a plant.
 */
export function useScanAction({navigation, params = {}, onOpen}: ScanOptions) {
  const {actionType = SCAN_CODE_ACTION.WIFI_CONFIG, plantId, backTo} = params;
  const dispatch = useAppDispatch();
  const request = useRequest();
  const addition = useSave(REQUEST_ADD_GATEWAY);
  const {openWifiConfiguration, openLocalMode} = useNativeLoggerScreens(navigation);

  const configureWifi: SerialNumberHandler = (deviceSn, onStay) => {
    const open = () => openWifiConfiguration({deviceSn, onStay, ...withoutErrorMessages});
    request(REQUEST_GATEWAY_LAST_INFO, {deviceSn, ...withoutErrorMessages}, (ok, info) => {
      if (!navigation.isFocused()) return onStay?.();
      if (!ok || !hasSentDataRecently(info?.lastDate)) return open();
      Dialog.showConfirmDialogOrigin({
        title: i18nt('wifi_config_tips_1'),
        content: i18nt('wifi_config_tips_2'),
        positiveClickStr: i18nt('wifi_config_tips_3'),
        positiveClick: open,
        negativeClickStr: i18nt('all13'),
        negativeClick: () => onStay?.(),
        canCancelByBackKey: false,
      });
    });
  };

  const addToPlant: SerialNumberHandler = (inputSn, onStay) => {
    if (plantId === undefined) return;
    addition.save({plantId, deviceSn: inputSn}, (ok, added) => {
      if (!ok || typeof added !== 'object') return onStay?.();
      if (!backTo || !navigation.isFocused()) return onStay?.();
      const sn = added.deviceSn ?? undefined;
      const deviceId = added.deviceId ?? undefined;
      if (actionType === SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT) {
        navigateByMerge(navigation, 'LoggerAfterAddPage', {plantId, loggerSn: sn, inputSn, deviceId, backTo});
      } else {
        const payload: AddedLogger = {pageName: 'ScanPage', sn, inputSn, deviceId};
        openOrReturnTo(navigation, backTo, {payload});
      }
    });
  };

  const addToLibrary: SerialNumberHandler = (deviceSn, onStay) =>
    dispatch({
      type: REQUEST_ADD_DEVICE_TO_LIBRARY,
      payload: {
        deviceSn,
        deviceType: DeviceType.COLLECTOR.key,
        callback: answer => {
          if (!answer?.isSuc) return onStay?.();
          if (backTo && navigation.isFocused()) {
            openOrReturnTo(navigation, backTo, {payload: {pageName: 'ScanPage', deviceSn}});
          }
        },
      },
    });

  const handlers: {[Purpose in ScanActionType]?: SerialNumberHandler} = {
    [SCAN_CODE_ACTION.WIFI_CONFIG]: configureWifi,
    [SCAN_CODE_ACTION.LOCAL_MODE]: (deviceSn, onStay) =>
      openLocalMode({deviceSn, onStay, onOpen, ...withoutErrorMessages}),
    [SCAN_CODE_ACTION.CREATE_PLANT_2_ADD]: addToPlant,
    [SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT]: addToPlant,
    [SCAN_CODE_ACTION.ADD_COLLECTOR_2_DEVICE_LIBRARY]: addToLibrary,
  };
  const runScanAction: SerialNumberHandler = (sn, onStay) => handlers[actionType]?.(sn, onStay);
  return {runScanAction, isAdding: addition.isSaving};
}
