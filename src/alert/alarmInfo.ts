/** Explains an alert by its rule, in the language of the moment. */
import type {RuleId} from '@/domain/alerts/alertService';
import {Constant} from '@/foundation/config/constant';
import {i18nComposed} from '@/foundation/i18n/i18n';
import {alarmInfoTable} from './alarmInfoTable';

export type AlarmInfo = {
  /** The protection code that the device itself shows, if it has one. */
  code?: number | string;
  /** Possible reasons. */
  reason: string;
  /** What a business can do. */
  solutionB: string;
  /** What an owner can do. */
  solutionC: string;
};

const textOf = (lines: string) =>
  lines
    .split(' / ')
    .map(line => line.replace(/\d+$/, number => i18nComposed(`fault_error_hx_${number}`)))
    .join('\n');

const {NO_DATA_SHOW} = Constant;

export function getAlarmInfo(ruleId: RuleId | null | undefined): AlarmInfo {
  const entry = alarmInfoTable[Number(ruleId)];
  if (!entry) return {code: NO_DATA_SHOW, reason: NO_DATA_SHOW, solutionB: '', solutionC: ''};
  const [code, reason, solutionB, solutionC] = entry;
  return {code, reason: textOf(reason), solutionB: textOf(solutionB), solutionC: textOf(solutionC)};
}
