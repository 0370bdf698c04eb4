import {isScreenInFront} from '@/common/navigation/isScreenInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandlers} from '@/foundation/http/client';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_GATEWAY_CONFIG_INFO_C} from '@/store/actionTypes';
import type {GatewayConfigInfo} from '@/store/records/deviceRecord';
import {useAppStore} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import {checkGatewayIsCanConfig} from './dataLoggers';
import {navToNativeLocalModeModule, navToNativeWifiConfigModule} from './nativeScreens';

/** Calls `onStay` if the native screen does not open. */
const callUnlessOpened = (onStay: (() => void) | undefined, opening: Promise<boolean>) =>
  opening
    .catch(failure => {
      console.warn('The native screen could not be opened.', failure);
      return false;
    })
    .then(isOpen => isOpen || onStay?.());

type Opening = ErrorHandlers & {
  deviceSn: string;
  /** Called if no native screen opens, so that the user stays on the current screen. */
  onStay?: () => void;
};

/**
 * Returns functions that open the native screens for a data logger: one connects it to a Wi-Fi network, the other
 * connects the phone to it directly. Both first load the logger's configuration.
 */
export function useNativeLoggerScreens(navigation: Pick<Navigation, 'isFocused'>) {
  const request = useRequest();
  const store = useAppStore();

  /**
   * Loads the configuration and passes it to `onLoaded`. Does not open anything if the user has opened another screen or a
   * dialog in the meantime.
   */
  const loadConfiguration = (
    {deviceSn, errorHandler, fetchErrorHandler, onStay}: Opening,
    onLoaded: (ok: boolean, configuration: GatewayConfigInfo) => void,
  ) =>
    request(
      REQUEST_GATEWAY_CONFIG_INFO_C,
      {deviceSn, errorHandler, fetchErrorHandler},
      (ok, configuration) => {
        if (isScreenInFront(navigation)) onLoaded(ok, (ok && configuration) || {});
        else onStay?.();
      },
    );

  return {
    /**
     * If the configuration cannot be loaded, the screen opens with the serial number alone. With `mustBeKnown` it
     * does not open.
     */
    openWifiConfiguration: (opening: Opening & {mustBeKnown?: boolean}) =>
      loadConfiguration(opening, (ok, {communicationMode, ...configuration}) => {
        if (!ok && opening.mustBeKnown) return opening.onStay?.();
        if (communicationMode && !checkGatewayIsCanConfig(communicationMode)) {
          showToast(i18nt('wifi_config_tips_5'));
          opening.onStay?.();
          return;
        }
        const {common, mine} = store.getState();
        const logger = {
          ...configuration,
          sn: opening.deviceSn,
          instructions: common.wifiConfigInstructions,
          userId: mine.userInfo.id,
        };
        void callUnlessOpened(opening.onStay, navToNativeWifiConfigModule(logger));
      }),

    openLocalMode: (opening: Opening & {onOpen?: () => void}) =>
      loadConfiguration(opening, (_, {deviceSn, deviceType, localCommMode}) => {
        if (deviceSn && !localCommMode) {
          showToast(i18nt('local_mode_tips_1'));
          opening.onStay?.();
          return;
        }
        opening.onOpen?.();
        const userId = store.getState().mine.userInfo.id;
        const logger = {deviceSn: opening.deviceSn, deviceType, localCommMode, userId};
        void callUnlessOpened(opening.onStay, navToNativeLocalModeModule(logger));
      }),
  };
}
