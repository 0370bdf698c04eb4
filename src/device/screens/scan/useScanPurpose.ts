/** What a serial number is scanned or typed for, and what is done with it then. */
import type {Navigation} from '@/common/navigation/rootStack';
import {useLoggerScreens} from '@/domain/devices/useLoggerScreens';
import {Constant} from '@/foundation/config/constant';
import {DeviceType} from '@/foundation/enums';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge, returnTo} from '@/foundation/platform/navigation';
import {
  REQUEST_ADD_DEVICE_TO_LIBRARY,
  REQUEST_ADD_GATEWAY,
  REQUEST_GATEWAY_LAST_INFO,
} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAsk} from '@/store/useAsk';
import {useSave} from '@/store/useSave';
import {Dialog} from '@/ui/dialogs/Dialog';

const {SCAN_CODE_ACTION} = Constant;

export type ScanPurpose = (typeof SCAN_CODE_ACTION)[keyof typeof SCAN_CODE_ACTION];

export type ScanParams = {
  actionType?: ScanPurpose;
  /** The plant that a logger is added to. */
  plantId?: PlantId;
  /** The screen that hears of it. */
  backTo?: string;
};

/** What that screen gets as its `payload`. */
export type AddedLogger = {pageName: 'ScanPage'; sn?: string; inputSn: string; deviceId?: DeviceId};

/** Smaller numbers are seconds, as the service writes most times. */
const FIRST_MILLISECONDS = 100_000_000_000;
/**
 * Milliseconds, which makes 15 minutes.
 */
const RECENT = 900_000;

/**
 * Null, undefined and text that is not a number become 0, which is never recent. With `now` at
 * 1,800,000,000,000, a `lastDate` of 1,799,999,400 is taken as seconds and multiplied by 1000; the
 * age is 600,000 ms, so the result is true. An age of exactly 900,000 ms gives false.
 */
export function isHeardRecently(lastDate: number | string | null | undefined, now = Date.now()): boolean {
  const time = Number(lastDate) || 0;
  return time > 0 && now - (time < FIRST_MILLISECONDS ? time * 1000 : time) < RECENT;
}

type Screen = {
  navigation: Navigation;
  params: ScanParams | undefined;
  /** Called before the native part takes over. */
  onOpen?: () => void;
};

/** `onStay` is called when the user stays on the screen, so that the next code can be read. */
type Start = (sn: string, onStay?: () => void) => void;

/**
 * Chooses one function by `actionType` and returns it as `start`. The functions answer later
 * through callbacks, so they check `navigation.isFocused()` before they move the user to another
 * screen.
 */
export function useScanPurpose({navigation, params = {}, onOpen}: Screen) {
  const {actionType = SCAN_CODE_ACTION.WIFI_CONFIG, plantId, backTo} = params;
  const dispatch = useAppDispatch();
  const ask = useAsk();
  const addition = useSave(REQUEST_ADD_GATEWAY);
  const {openWifiConfiguration, openLocalMode} = useLoggerScreens(navigation);

  // Asks first when the logger last sent data. If that was recent, the user has to confirm before
  // the configuration opens.
  const configureWifi: Start = (deviceSn, onStay) => {
    const open = () => openWifiConfiguration({deviceSn, onStay, ...silently});
    ask(REQUEST_GATEWAY_LAST_INFO, {deviceSn, ...silently}, (ok, info) => {
      // The user may have left while the request was running; nothing may then open on top of the
      // other screen.
      if (!navigation.isFocused()) return onStay?.();
      // A failed request counts like a logger that has not been heard of, so the configuration
      // opens without a question.
      if (!ok || !isHeardRecently(info?.lastDate)) return open();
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

  const addToPlant: Start = (inputSn, onStay) => {
    if (plantId === undefined) return;
    addition.save({plantId, deviceSn: inputSn}, (ok, added) => {
      if (!ok || typeof added !== 'object') return onStay?.();
      // The logger has already been added here; only the change of screen is left out.
      if (!backTo || !navigation.isFocused()) return onStay?.();
      // Turns null into undefined, because the optional fields of `AddedLogger` do not allow null.
      const sn = added.deviceSn ?? undefined;
      const deviceId = added.deviceId ?? undefined;
      // Both purposes save in the same way and differ only in the next step. This one opens a page
      // in between and passes `backTo` on to it; the other returns to `backTo` directly. `inputSn`
      // is the number as scanned or typed, `sn` the one from the answer.
      if (actionType === SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT) {
        navigateByMerge(navigation, 'LoggerAfterAddPage', {plantId, loggerSn: sn, inputSn, deviceId, backTo});
      } else {
        const payload: AddedLogger = {pageName: 'ScanPage', sn, inputSn, deviceId};
        returnTo(navigation, backTo, {payload});
      }
    });
  };

  const addToLibrary: Start = (deviceSn, onStay) =>
    dispatch({
      type: REQUEST_ADD_DEVICE_TO_LIBRARY,
      payload: {
        deviceSn,
        deviceType: DeviceType.COLLECTOR.key,
        callback: answer => {
          if (!answer?.isSuc) return onStay?.();
          if (backTo && navigation.isFocused()) {
            // This payload names the number `deviceSn`, unlike `AddedLogger`, so a receiving
            // screen has to know which of the two it gets.
            returnTo(navigation, backTo, {payload: {pageName: 'ScanPage', deviceSn}});
          }
        },
      },
    });

  // Entries are optional, so a new purpose compiles without one, and `start` then does nothing for
  // it.
  const starts: {[Purpose in ScanPurpose]?: Start} = {
    [SCAN_CODE_ACTION.WIFI_CONFIG]: configureWifi,
    // The only entry that hands `onOpen` on.
    [SCAN_CODE_ACTION.LOCAL_MODE]: (deviceSn, onStay) =>
      openLocalMode({deviceSn, onStay, onOpen, ...silently}),
    [SCAN_CODE_ACTION.CREATE_PLANT_2_ADD]: addToPlant,
    [SCAN_CODE_ACTION.ADD_COLLECTOR_2_PLANT]: addToPlant,
    [SCAN_CODE_ACTION.ADD_COLLECTOR_2_DEVICE_LIBRARY]: addToLibrary,
  };
  const start: Start = (sn, onStay) => starts[actionType]?.(sn, onStay);
  // `isAdding` follows only the saving in `addToPlant`; the other purposes do not change it.
  return {start, isAdding: addition.isSaving};
}
