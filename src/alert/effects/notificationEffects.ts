/** Reads and saves who hears of which alerts. The settings page alone keeps them. */
import {
  getAlertMessageChannelConfigInfo,
  getAlertMessageChannelCountInfo,
  getAlertMessageSetting,
  modifyAlertMessageSetting,
  type AlertChannelConfig,
  type AlertChannelStatistic,
  type AlertMessageRule,
} from '@/alert/services/notificationService';
import {operation} from '@/common/effects/operation';
import type {RequestResult} from '@/foundation/http/client';
import {REQUEST_ALERT_MESSAGE_SETTING, UPDATE_ALERT_MESSAGE_SETTING} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {whenSaved} from '@/store/effects/registry';

export type AlertMessageSetting = {
  setting: AlertMessageRule[];
  count: AlertChannelStatistic[];
  config: AlertChannelConfig;
};

const refused = {status: false, data: {}} as const;

/** All three or nothing: a part of them would show switches that are not so, as would no rule at all. */
async function readSetting(): Promise<RequestResult<AlertMessageSetting>> {
  const [setting, count, config] = await Promise.all([
    getAlertMessageSetting(),
    getAlertMessageChannelCountInfo(),
    getAlertMessageChannelConfigInfo(),
  ]);
  if (!setting.status || !count.status || !config.status || setting.data.length === 0) return refused;
  return {status: true, data: {setting: setting.data, count: count.data, config: config.data}};
}

/** An empty list says nothing about any level, so it is not sent. */
const saveSetting = async ({setting}: {setting?: AlertMessageRule[]}): Promise<RequestResult<unknown>> =>
  setting?.length ? modifyAlertMessageSetting(setting) : refused;

const readForScreen = operation(readSetting);

/** Each change saves the whole record, so that what was read before the last one would undo it. */
function* readSavedSetting(action: Parameters<typeof readForScreen>[0]) {
  yield* whenSaved(UPDATE_ALERT_MESSAGE_SETTING);
  yield* readForScreen(action);
}

export const notificationEffects = {
  [REQUEST_ALERT_MESSAGE_SETTING]: readSavedSetting,
  [UPDATE_ALERT_MESSAGE_SETTING]: saving(operation(saveSetting)),
};
