/** What a self-check has measured, as its result shows it. */
import dayjs from 'dayjs';
import {Constant} from '@/foundation/config/constant';
import {toDecimal} from '@/foundation/units/decimal';
import type {TestItem} from './services/selfCheckService';

type Time = number | string | null | undefined;

/** On the clock of the phone; nothing for a check without a time, which the service also writes as 0. */
export const checkTime = (epochSeconds: Time): string =>
  Number(epochSeconds) ? dayjs.unix(Number(epochSeconds)).format('YYYY-MM-DD HH:mm:ss') : '';

/** The others watch over the voltage. */
const frequencyItems = ['81>.S1', '81<.S1', '81>.S2', '81<.S2'];

export function limitText(testItem: string, value: TestItem['limitValue']): string {
  if (value === Constant.NO_DATA_SHOW || (value ?? '') === '') return Constant.NO_DATA_SHOW;
  return `${value}${frequencyItems.includes(testItem) ? 'Hz' : 'V'}`;
}

/** Worked out on the decimal number: 2.01 s are 2010ms and not 2009.9999999999998ms. */
export function durationText(seconds: TestItem['limitTime']): string {
  const milliseconds = toDecimal(seconds)?.times(1000).toFixed();
  return milliseconds === undefined ? Constant.NO_DATA_SHOW : `${milliseconds}ms`;
}
