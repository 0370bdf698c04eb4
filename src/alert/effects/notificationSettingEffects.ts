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

/**
 * Loads the notification settings. Fails if one of the three requests fails or if there are no rules, because the page
 * would then show switches with wrong values.
 */
async function loadSetting(): Promise<RequestResult<AlertMessageSetting>> {
  const [setting, count, config] = await Promise.all([
    getAlertMessageSetting(),
    getAlertMessageChannelCountInfo(),
    getAlertMessageChannelConfigInfo(),
  ]);
  if (!setting.status || !count.status || !config.status || setting.data.length === 0) return failure;
  return {status: true, data: {setting: setting.data, count: count.data, config: config.data}};
}

/** Saves the notification settings. An empty list means that no settings were loaded, so it is not saved. */
const saveSetting = async ({setting}: {setting?: AlertMessageRule[]}): Promise<RequestResult<unknown>> =>
  setting?.length ? modifyAlertMessageSetting(setting) : failure;

const loadForScreen = createRequestHandler(loadSetting);

/**
 * Loads the notification settings after a pending save. Otherwise, the page could load the previous rules. Its next
 * save would then undo the change, because each save replaces all rules.
 */
function* loadAfterPendingSave(action: Parameters<typeof loadForScreen>[0]) {
  yield* waitForPendingSave(UPDATE_ALERT_MESSAGE_SETTING);
  yield* loadForScreen(action);
}

/**
 * Handlers that load and save the settings for alert notifications. Only one page uses the settings, so they are not
 * stored in the state.
 */
export const notificationSettingEffects = {
  [REQUEST_ALERT_MESSAGE_SETTING]: loadAfterPendingSave,
  [UPDATE_ALERT_MESSAGE_SETTING]: oneAtATime(createRequestHandler(saveSetting)),
};
