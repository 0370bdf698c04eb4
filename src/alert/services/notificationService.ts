import {ApiConfig} from '@/foundation/config/apiConfig';
import type {MessageNotifyTypeItem} from '@/foundation/enums/alert';
import {get, put} from '@/foundation/http/client';
import {expectList, expectRecord} from '@/foundation/http/expectations';

export type UserId = number | string;

/**
 * The notification settings for alerts of one severity. Switches are 1 or 0. The service also sends other fields, which
 * have to be sent back unchanged.
 */
export type AlertMessageRule = {
  /** The key of an `AlarmLevelType`. */
  level: number;
  receive: number;
  /** The key of an `AlarmFrequencyType`. */
  seriesNum: number;
  /** The maximum number of notifications per day. */
  dailyLimitNum: number;
  receiveUserIdList: UserId[] | null;
  /** The names in the order of `receiveUserIdList`. */
  receiveUserNameList: string[] | null;
} & Record<MessageNotifyTypeItem['channel'], number>;

/** The number of messages that can still be sent by e-mail or SMS. */
export type AlertChannelStatistic = {sendChannel: string; permitNumLeft: number};

/** The channels that the account may use. */
export type AlertChannelConfig = Partial<Record<MessageNotifyTypeItem['hasChanel'], boolean>>;

const RULES = `${ApiConfig.NGINX.MESSAGE}/rule`;

export const getAlertMessageSetting = () =>
  get(`${RULES}/default-rule`, null, {expect: expectList<AlertMessageRule>});

export const getAlertMessageChannelCountInfo = () =>
  get(`${RULES}/channel-message-statistics`, null, {expect: expectList<AlertChannelStatistic>});

export const getAlertMessageChannelConfigInfo = () =>
  get(`${RULES}/channel-config`, null, {expect: expectRecord<AlertChannelConfig>});

export const modifyAlertMessageSetting = (rules: AlertMessageRule[]) => put(`${RULES}/default-rule`, rules);
