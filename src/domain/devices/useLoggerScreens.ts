/**
 * Opens the native screens for a data logger, which put it on a Wi-Fi network or reach it directly, once the
 * configuration service has told what kind of logger it is.
 */
import {isInFront} from '@/common/navigation/isInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandlers} from '@/foundation/http/client';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_GATEWAY_CONFIG_INFO_C} from '@/store/actionTypes';
import type {GatewayConfigInfo} from '@/store/records/deviceRecord';
import {useAppStore} from '@/store/hooks';
import {useAsk} from '@/store/useAsk';
import {checkGatewayIsCanConfig} from './dataLoggers';
import {navToNativeLocalModeModule, navToNativeWifiConfigModule} from './nativeScreens';

/** Whatever keeps a native screen shut, the user goes on where he was. */
const openOr = (onStay: (() => void) | undefined, opening: Promise<boolean>) =>
  opening
    .catch(failure => {
      console.warn('The native screen could not be opened.', failure);
      return false;
    })
    .then(isOpen => isOpen || onStay?.());

type Opening = ErrorHandlers & {
  deviceSn: string;
  /** Called when nothing opens, so that the user stays here. */
  onStay?: () => void;
};

export function useLoggerScreens(navigation: Pick<Navigation, 'isFocused'>) {
  const ask = useAsk();
  const store = useAppStore();

  /** The answer is of no use to somebody who has gone on meanwhile. */
  const askFor = (
    {deviceSn, errorHandler, fetchErrorHandler, onStay}: Opening,
    go: (ok: boolean, configuration: GatewayConfigInfo) => void,
  ) =>
    ask(REQUEST_GATEWAY_CONFIG_INFO_C, {deviceSn, errorHandler, fetchErrorHandler}, (ok, configuration) => {
      if (isInFront(navigation)) go(ok, (ok && configuration) || {});
      else onStay?.();
    });

  return {
    /** A logger that the service does not know is set up with what its label says, unless it has to be known. */
    openWifiConfiguration: (opening: Opening & {mustBeKnown?: boolean}) =>
      askFor(opening, (ok, {communicationMode, ...configuration}) => {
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
        void openOr(opening.onStay, navToNativeWifiConfigModule(logger));
      }),

    openLocalMode: (opening: Opening & {onOpen?: () => void}) =>
      askFor(opening, (_, {deviceSn, deviceType, localCommMode}) => {
        if (deviceSn && !localCommMode) {
          showToast(i18nt('local_mode_tips_1'));
          opening.onStay?.();
          return;
        }
        opening.onOpen?.();
        const userId = store.getState().mine.userInfo.id;
        const logger = {deviceSn: opening.deviceSn, deviceType, localCommMode, userId};
        void openOr(opening.onStay, navToNativeLocalModeModule(logger));
      }),
  };
}
