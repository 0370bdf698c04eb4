/** Severity, effects, status and notification settings of alerts. */
import type {MessageKey} from '@/catalogue';
import {createTable} from './table';

export type AlarmLevelTypeItem = {
  readonly key: number;
  readonly title: MessageKey;
  readonly icon: string;
  readonly color: string;
  readonly backgroundColor?: string;
};

export const AlarmLevelType = createTable<AlarmLevelTypeItem>()({
  ALL: {key: -1, title: 'alert_level_0', icon: '', color: '#FFFFFF'},
  REMIND: {
    key: 0,
    title: 'alert_level_1',
    icon: 'alert-caution',
    color: '#D5D7E0',
    backgroundColor: '#D5D7E01E',
  },
  WARN: {
    key: 1,
    title: 'alert_level_2',
    icon: 'alert-caution',
    color: '#F8B62D',
    backgroundColor: '#F8B62D1E',
  },
  FAULT: {
    key: 2,
    title: 'alert_level_3',
    icon: 'alert-caution',
    color: '#FD5E55',
    backgroundColor: '#FD5E551E',
  },
});

/** The keys of `AlarmLevelType`. */
export const AlarmLevel = {ALARM_LEVEL_0: 0, ALARM_LEVEL_1: 1, ALARM_LEVEL_2: 2} as const;

export type AlarmInfluenceTypeItem = {
  readonly key: number;
  readonly title: MessageKey;
  readonly icon: string;
};

export const AlarmInfluenceType = createTable<AlarmInfluenceTypeItem>()({
  ALL: {key: -1, title: 'alert_influence_0', icon: ''},
  NONE: {key: 0, title: 'alert_influence_1', icon: ''},
  GEN: {key: 1, title: 'alert_influence_2', icon: ''},
  SAFE: {key: 2, title: 'alert_influence_3', icon: ''},
  BOTH: {key: 3, title: 'alert_influence_4', icon: ''},
});

export type AlarmStatusTypeItem = {
  readonly key: number;
  readonly title: MessageKey;
  readonly icon: string;
  readonly color: string;
  readonly bgColor: string;
};

export const AlarmStatusType = createTable<AlarmStatusTypeItem>()({
  ALL: {key: -1, title: 'alert_status_0', icon: '', color: '#515561', bgColor: '#51556133'},
  ING: {key: 1, title: 'alert_status_1', icon: '', color: '#E60012', bgColor: '#E6001233'},
  RESTORED: {key: 0, title: 'alert_status_2', icon: '', color: '#9B9999', bgColor: '#9B999933'},
});

export type AlarmModuleTypeItem = {
  readonly key: number;
  readonly type: string;
};

/** The part of the application that opens a list of alerts, or a single alert. */
export const AlarmModuleType = createTable<AlarmModuleTypeItem>()({
  ALERT: {key: 1, type: 'alert'},
  PLANT: {key: 2, type: 'plant'},
  SUBSYSTEM: {key: 3, type: 'subsystem'},
  DEVICE: {key: 4, type: 'device'},
});

export type AlarmFrequencyTypeItem = {
  /** The `seriesNum` of a notification rule. */
  readonly key: number;
  readonly title: MessageKey;
  readonly desc: MessageKey;
};

/** How soon a notification is sent after the start of an alert. */
export const AlarmFrequencyType = createTable<AlarmFrequencyTypeItem>()({
  HIGH: {key: 1, title: 'alert22', desc: 'alert23'},
  MIDDLE: {key: 3, title: 'alert20', desc: 'alert21'},
  LOW: {key: 12, title: 'alert18', desc: 'alert19'},
});

export type MessageNotifyTypeItem = {
  /**
   * Identifies the channel in the list of remaining messages, where the field is called `sendChannel`. The number of
   * push notifications is not limited, so they have no key.
   */
  readonly key?: string;
  readonly title: MessageKey;
  /** The field of a notification rule that is 1 if the rule uses this channel. */
  readonly channel: 'emailChannel' | 'smsChannel' | 'pushChannel';
  /** The field of `AlertChannelConfig` that is true if the organisation may use this channel. */
  readonly hasChanel: 'hasChannelOfEmail' | 'hasChannelOfSms' | 'hasChannelOfPush';
};

export const MessageNotifyType = createTable<MessageNotifyTypeItem>()({
  MAIL: {key: 'MAIL', title: 'manage203', channel: 'emailChannel', hasChanel: 'hasChannelOfEmail'},
  SMS: {key: 'SMS', title: 'manage204', channel: 'smsChannel', hasChanel: 'hasChannelOfSms'},
  APP_PUSH: {title: 'manage198', channel: 'pushChannel', hasChanel: 'hasChannelOfPush'},
});
