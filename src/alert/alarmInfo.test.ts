/*
 * Checks how getAlarmInfo turns the compact entries of alertExplanations into text. Expected texts
 * are built with `fragment` from the English tables, so new wording in a message breaks nothing,
 * while a changed number, order or line break does.
 */
import {englishMessageTables, findText} from '@/catalogue';
import {getAlarmInfo} from './alarmInfo';
import {alertExplanations} from './alertExplanations';

const fragment = (number: number) => findText(englishMessageTables, `fault_error_hx_${number}`);

test('the explanation of an alert has one line for each message, with numbers such as "1)" and "①"', () => {
  // A rule id may be text or, as below, a number, because getAlarmInfo converts it before the
  // lookup.
  const batteryTooFull = getAlarmInfo('51674');
  expect(batteryTooFull.code).toBe(5);
  expect(batteryTooFull.solutionB).toBe(
    `1) ${fragment(112)}\n2) ${fragment(12)}\n①${fragment(113)}\n②${fragment(114)}`,
  );
  expect(getAlarmInfo(51669).solutionC).toBe(
    `1) ${fragment(87)}\n${fragment(88)}\n2) ${fragment(89)}\n3) ${fragment(49)}`,
  );
});

test('the explanation of each alert rule has only existing messages and consecutive line numbers', () => {
  expect(Object.keys(alertExplanations)).toHaveLength(64);
  // The first element is the code, which has no lines to check.
  for (const [ruleId, [, ...written]] of Object.entries(alertExplanations)) {
    const {reason, solutionB, solutionC} = getAlarmInfo(ruleId);
    expect([reason, solutionB, solutionC].join('\n')).not.toContain('fault_error_hx_');
    for (const lines of written) {
      // Captures one digit, so "10)" would read as 0 and fail: a text can have at most nine
      // numbered lines.
      const numbers = [...lines.matchAll(/(\d)\)/g)].map(([, number]) => Number(number));
      expect(numbers).toEqual(numbers.map((_, index) => index + 1));
    }
  }
});

test.each([51608, 51626, 51668, 51702, 51711, 5323, 5330, 'custom', undefined])(
  'has no explanation for the unknown alert rule %s',
  ruleId => expect(getAlarmInfo(ruleId)).toEqual({code: '--', reason: '--', solutionB: '', solutionC: ''}),
);
