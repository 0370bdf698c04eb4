/** The one choice that people make about notifications, read from the rules of all levels and written back to them. */
import {getAlertMessageLimit} from '@/domain/alerts/alertKinds';
import {
  AlarmFrequencyType,
  AlarmLevelType,
  MessageNotifyType,
  type AlarmFrequencyTypeItem,
  type MessageNotifyTypeItem,
} from '@/foundation/enums';
import type {AlertChannelConfig, AlertMessageRule, UserId} from './services/notificationService';

export type AlertRecipient = {id: UserId; name: string; photo?: string};

type Channel = MessageNotifyTypeItem['channel'];

export type NotificationChoice = {
  /** Of which levels people hear. */
  levels: number[];
  frequency: AlarmFrequencyTypeItem;
  dailyLimit: number;
  /** By which ways they hear. */
  channels: Channel[];
  recipients: AlertRecipient[];
};

const {LOW, MIDDLE, HIGH} = AlarmFrequencyType;
const {REMIND, WARN, FAULT} = AlarmLevelType;
const knownLevels = [REMIND.key, WARN.key, FAULT.key];

const isReceiving = ({receive}: AlertMessageRule) => receive > 0;

/** The service may write numbers as texts, and gets them back as they came. */
const levelOf = ({level}: AlertMessageRule) => Number(level);

export const checkIsNotifying = (rules: readonly AlertMessageRule[]): boolean => rules.some(isReceiving);

/** Rules that nobody hears of say nothing about the choice. */
export function choiceOf(rules: readonly AlertMessageRule[], config: AlertChannelConfig): NotificationChoice {
  const receiving = rules.filter(isReceiving);
  const largest = (field: 'seriesNum' | 'dailyLimitNum') =>
    Math.max(0, ...receiving.map(rule => Number(rule[field]) || 0));
  const limits = getAlertMessageLimit();
  const dailyLimit = largest('dailyLimitNum');
  return {
    levels: receiving.map(levelOf),
    frequency: frequencyOf(largest('seriesNum')),
    dailyLimit: limits.includes(dailyLimit) ? dailyLimit : limits[0]!,
    channels: Object.values(MessageNotifyType)
      .filter(({hasChanel, channel}) => config[hasChanel] === true && Number(receiving[0]?.[channel]) > 0)
      .map(({channel}) => channel),
    recipients: recipientsOf(receiving),
  };
}

function frequencyOf(seriesNum: number): AlarmFrequencyTypeItem {
  if (seriesNum >= LOW.key) return LOW;
  return seriesNum > 0 && seriesNum <= HIGH.key ? HIGH : MIDDLE;
}

function recipientsOf(rules: AlertMessageRule[]): AlertRecipient[] {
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

/** Notifications of every level, or of none. */
export const switchAll = (rules: readonly AlertMessageRule[], isOn: boolean): AlertMessageRule[] =>
  rules.map(rule => ({...rule, receive: isOn ? 1 : 0}));

/** Somebody has to hear of something. */
export const checkIsWhole = ({levels, recipients}: NotificationChoice): boolean =>
  levels.length > 0 && recipients.length > 0;

/** A level that is off keeps how it was notified, for the day on which it is switched on again. */
export const withChoice = (
  rules: readonly AlertMessageRule[],
  {levels, frequency, dailyLimit, channels, recipients}: NotificationChoice,
): AlertMessageRule[] =>
  rules.map(rule => {
    const level = levelOf(rule);
    if (!knownLevels.includes(level)) return rule;
    const known = {
      ...rule,
      receiveUserIdList: recipients.map(({id}) => id),
      receiveUserNameList: recipients.map(({name}) => name),
    };
    if (!levels.includes(level)) return {...known, receive: 0};
    const isUsed = (channel: Channel) => (channels.includes(channel) ? 1 : 0);
    return {
      ...known,
      receive: 1,
      seriesNum: frequency.key,
      dailyLimitNum: dailyLimit,
      emailChannel: isUsed('emailChannel'),
      smsChannel: isUsed('smsChannel'),
      pushChannel: isUsed('pushChannel'),
    };
  });
