import {getAlertMessageLimit} from '@/domain/alerts/alertLevelsAndStatuses';
import {
  AlarmFrequencyType,
  type AlarmFrequencyTypeItem,
  AlarmLevelType,
  MessageNotifyType,
  type MessageNotifyTypeItem,
} from '@/foundation/enums';
import type {AlertChannelConfig, AlertMessageRule, UserId} from './services/notificationService';

export type AlertRecipient = {id: UserId; name: string; photo?: string};

type Channel = MessageNotifyTypeItem['channel'];

/**
 * The values on the page for notification settings. The service stores a rule for each severity, while the page has the
 * same frequency, limit, channels and recipients for all of them.
 */
export type NotificationFormValues = {
  /** The severities of alerts for which notifications are sent. */
  levels: number[];
  frequency: AlarmFrequencyTypeItem;
  dailyLimit: number;
  channels: Channel[];
  recipients: AlertRecipient[];
};

const {LOW, MIDDLE, HIGH} = AlarmFrequencyType;
const {REMIND, WARN, FAULT} = AlarmLevelType;
const knownLevels = [REMIND.key, WARN.key, FAULT.key];

const isReceiving = ({receive}: AlertMessageRule) => receive > 0;

/** Converts the level to a number for comparisons, because the service may send it as text. */
const getLevel = ({level}: AlertMessageRule) => Number(level);

export const checkAreNotificationsEnabled = (rules: readonly AlertMessageRule[]): boolean =>
  rules.some(isReceiving);

/** Reads the form values from the rules. Ignores rules that are switched off. */
export function getNotificationFormValues(
  rules: readonly AlertMessageRule[],
  config: AlertChannelConfig,
): NotificationFormValues {
  const receiving = rules.filter(isReceiving);
  const getMaximum = (field: 'seriesNum' | 'dailyLimitNum') =>
    Math.max(0, ...receiving.map(rule => Number(rule[field]) || 0));
  const limits = getAlertMessageLimit();
  const dailyLimit = getMaximum('dailyLimitNum');
  return {
    levels: receiving.map(getLevel),
    frequency: getFrequency(getMaximum('seriesNum')),
    dailyLimit: limits.includes(dailyLimit) ? dailyLimit : limits[0]!,
    channels: Object.values(MessageNotifyType)
      .filter(({hasChanel, channel}) => config[hasChanel] === true && Number(receiving[0]?.[channel]) > 0)
      .map(({channel}) => channel),
    recipients: getRecipients(receiving),
  };
}

function getFrequency(seriesNum: number): AlarmFrequencyTypeItem {
  if (seriesNum >= LOW.key) return LOW;
  return seriesNum > 0 && seriesNum <= HIGH.key ? HIGH : MIDDLE;
}

function getRecipients(rules: AlertMessageRule[]): AlertRecipient[] {
  const recipients = new Map<UserId, AlertRecipient>();
  for (const {receiveUserIdList, receiveUserNameList} of rules) {
    if (!Array.isArray(receiveUserIdList)) continue;
    receiveUserIdList.forEach((id, index) => {
      if (id !== null && !recipients.has(id))
        recipients.set(id, {id, name: receiveUserNameList?.[index] ?? ''});
    });
  }
  return [...recipients.values()];
}

/** Switches the notifications of all severities on or off. */
export const setNotificationsEnabled = (
  rules: readonly AlertMessageRule[],
  isOn: boolean,
): AlertMessageRule[] => rules.map(rule => ({...rule, receive: isOn ? 1 : 0}));

/** Returns true if at least one severity and one recipient are selected. */
export const checkIsFormComplete = ({levels, recipients}: NotificationFormValues): boolean =>
  levels.length > 0 && recipients.length > 0;

/**
 * Returns the rules with the form values. A rule that is switched off gets the new recipients, and keeps its frequency,
 * limit and channels until it is switched on again.
 */
export const applyNotificationFormValues = (
  rules: readonly AlertMessageRule[],
  {levels, frequency, dailyLimit, channels, recipients}: NotificationFormValues,
): AlertMessageRule[] =>
  rules.map(rule => {
    const level = getLevel(rule);
    if (!knownLevels.includes(level)) return rule;
    const known = {
      ...rule,
      receiveUserIdList: recipients.map(({id}) => id),
      receiveUserNameList: recipients.map(({name}) => name),
    };
    if (!levels.includes(level)) return {...known, receive: 0};
    const getChannelFlag = (channel: Channel) => (channels.includes(channel) ? 1 : 0);
    return {
      ...known,
      receive: 1,
      seriesNum: frequency.key,
      dailyLimitNum: dailyLimit,
      emailChannel: getChannelFlag('emailChannel'),
      smsChannel: getChannelFlag('smsChannel'),
      pushChannel: getChannelFlag('pushChannel'),
    };
  });
