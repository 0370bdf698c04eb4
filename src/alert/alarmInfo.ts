import type {RuleId} from '@/domain/alerts/alertService';
import {Constant} from '@/foundation/config/constant';
import {translateDynamicKey} from '@/foundation/i18n/i18n';
import {alertExplanations} from './alertExplanations';

export type AlarmInfo = {
  /** The protection code that is shown on the device, if there is one. */
  code?: number | string;
  reason: string;
  /** Suggestions for members of an organisation. */
  solutionB: string;
  /** Suggestions for personal accounts. */
  solutionC: string;
};

/**
 * Replaces the message number at the end of each line by the message. The format is described in `alertExplanations`.
 */
const translateLines = (lines: string) =>
  lines
    .split(' / ')
    .map(line => line.replace(/\d+$/, number => translateDynamicKey(`fault_error_hx_${number}`)))
    .join('\n');

const {NO_DATA_SHOW} = Constant;

/** Returns the explanation of an alert rule in the current language. */
export function getAlarmInfo(ruleId: RuleId | null | undefined): AlarmInfo {
  const entry = alertExplanations[Number(ruleId)];
  if (!entry) return {code: NO_DATA_SHOW, reason: NO_DATA_SHOW, solutionB: '', solutionC: ''};
  const [code, reason, solutionB, solutionC] = entry;
  return {
    code,
    reason: translateLines(reason),
    solutionB: translateLines(solutionB),
    solutionC: translateLines(solutionC),
  };
}
