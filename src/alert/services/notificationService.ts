/** The rules by which people hear of alerts, one for each level. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import type {MessageNotifyTypeItem} from '@/foundation/enums/alert';
import {get, put} from '@/foundation/http/client';
import {listOf, recordOf} from '@/foundation/http/expectations';

export type UserId = number | string;

/** The service adds fields of its own, which go back as they came. Switches are 1 or 0. */
export type AlertMessageRule = {
  /** The key of an `AlarmLevelType`. */
  level: number;
  receive: number;
  /** The key of an `AlarmFrequencyType`. */
  seriesNum: number;
  /** The most messages a day. */
  dailyLimitNum: number;
  receiveUserIdList: UserId[] | null;
  /** In the order of the ids. */
  receiveUserNameList: string[] | null;
} & Record<MessageNotifyTypeItem['channel'], number>;

/** How many messages may still be sent. */
export type AlertChannelStatistic = {sendChannel: string; permitNumLeft: number};

/** The ways that the account may use. */
export type AlertChannelConfig = Partial<Record<MessageNotifyTypeItem['hasChanel'], boolean>>;

const RULES = `${ApiConfig.NGINX.MESSAGE}/rule`;

export const getAlertMessageSetting = () =>
  get(`${RULES}/default-rule`, null, {expect: listOf<AlertMessageRule>});

export const getAlertMessageChannelCountInfo = () =>
  get(`${RULES}/channel-message-statistics`, null, {expect: listOf<AlertChannelStatistic>});

export const getAlertMessageChannelConfigInfo = () =>
  get(`${RULES}/channel-config`, null, {expect: recordOf<AlertChannelConfig>});

export const modifyAlertMessageSetting = (rules: AlertMessageRule[]) => put(`${RULES}/default-rule`, rules);
