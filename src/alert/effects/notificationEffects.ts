import {
  type AlertChannelConfig,
  type AlertChannelStatistic,
  type AlertMessageRule,
  getAlertMessageChannelConfigInfo,
  getAlertMessageChannelCountInfo,
  getAlertMessageSetting,
  modifyAlertMessageSetting,
} from '@/alert/services/notificationService';
import {createRequestHandler} from '@/common/effects/requestHandlers';
import type {RequestResult} from '@/foundation/http/client';
import {REQUEST_ALERT_MESSAGE_SETTING, UPDATE_ALERT_MESSAGE_SETTING} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {waitForPendingSave} from '@/store/effects/registry';

export type AlertMessageSetting = {
  setting: AlertMessageRule[];
  count: AlertChannelStatistic[];
  config: AlertChannelConfig;
};

const failure = {status: false, data: {}} as const;

/** Fails if one of the three requests fails or if there are no rules. Otherwise the page would show wrong switches. */
async function loadSetting(): Promise<RequestResult<AlertMessageSetting>> {
  const [setting, count, config] = await Promise.all([
    getAlertMessageSetting(),
    getAlertMessageChannelCountInfo(),
    getAlertMessageChannelConfigInfo(),
  ]);
  if (!setting.status || !count.status || !config.status || setting.data.length === 0) return failure;
  return {status: true, data: {setting: setting.data, count: count.data, config: config.data}};
}

/** Fails without a request if the list is empty, because it then contains no settings. */
const saveSetting = async ({setting}: {setting?: AlertMessageRule[]}): Promise<RequestResult<unknown>> =>
  setting?.length ? modifyAlertMessageSetting(setting) : failure;

const loadForScreen = createRequestHandler(loadSetting);

/**
 * Waits for a pending save. Each save replaces all rules, so a page that had loaded the previous ones could undo the
 * change.
 */
function* loadAfterPendingSave(action: Parameters<typeof loadForScreen>[0]) {
  yield* waitForPendingSave(UPDATE_ALERT_MESSAGE_SETTING);
  yield* loadForScreen(action);
}

/**
 * Handlers that load and save the settings for alert notifications. Only one page uses the settings, so they are not
 * stored in the state.
 */
export const notificationEffects = {
  [REQUEST_ALERT_MESSAGE_SETTING]: loadAfterPendingSave,
  [UPDATE_ALERT_MESSAGE_SETTING]: oneAtATime(createRequestHandler(saveSetting)),
};
