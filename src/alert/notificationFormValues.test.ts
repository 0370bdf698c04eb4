/*
 * Checks both directions between the stored rules, one for each level, and the single set of
 * values on the page. Reading merges the rules that are switched on; writing spreads the values
 * over the rules with known levels. Rules come from `createRule`, whose defaults describe a rule
 * that is switched on and uses email, so each test states only what differs.
 */
import {AlarmFrequencyType} from '@/foundation/enums';
import {
  applyNotificationFormValues,
  checkAreNotificationsEnabled,
  getNotificationFormValues,
  setNotificationsEnabled,
} from './notificationFormValues';
import type {AlertMessageRule} from './services/notificationService';

const {LOW, MIDDLE, HIGH} = AlarmFrequencyType;
const allChannels = {hasChannelOfEmail: true, hasChannelOfSms: true, hasChannelOfPush: true};

const createRule = (level: number, given: Partial<AlertMessageRule> = {}): AlertMessageRule => ({
  level,
  receive: 1,
  seriesNum: 3,
  dailyLimitNum: 10,
  emailChannel: 1,
  smsChannel: 0,
  pushChannel: 0,
  receiveUserIdList: [5],
  receiveUserNameList: ['Ada'],
  ...given,
});

// The largest value decides: 1 and 3 give 3, which is medium, and 1 and 20 give 20, which is at
// least the 12 of LOW. Values between HIGH and LOW, such as 7, and values that are not positive
// fall back to medium.
test.each([
  ['medium for a rule with the invalid value 0', [0], MIDDLE],
  ['medium for a rule with the invalid value -1', [-1], MIDDLE],
  ['high for a rule with the value 1', [1], HIGH],
  ['medium for rules with the values 1 and 3', [1, 3], MIDDLE],
  ['medium for a rule with the unknown value 7', [7], MIDDLE],
  ['low for rules with the values 1 and 20', [1, 20], LOW],
])('the frequency of notifications is %s', (_, steps, frequency) => {
  const rules = steps.map((seriesNum, level) => createRule(level, {seriesNum}));
  // If rules that are switched off counted, this 12 would make every case low.
  const silent = createRule(2, {receive: 0, seriesNum: 12});
  expect(getNotificationFormValues([...rules, silent], allChannels).frequency).toBe(frequency);
});

test('the notification form combines the values of all rules that are switched on', () => {
  // The first rule is off, so its limit of 50, its SMS channel and recipient 1 must not appear.
  // Channels are read from the first active rule alone, which is why those of level 2 are missing
  // below. Recipient 7 keeps the name found first, and 9 has no name at its position.
  const rules = [
    createRule(0, {receive: 0, dailyLimitNum: 50, smsChannel: 1, receiveUserIdList: [1]}),
    createRule(1, {dailyLimitNum: 15, receiveUserIdList: [5, 7], receiveUserNameList: ['Ada', 'Ben']}),
    createRule(2, {
      smsChannel: 1,
      pushChannel: 1,
      receiveUserIdList: [7, 9],
      receiveUserNameList: ['Benjamin'],
    }),
  ];
  expect(getNotificationFormValues(rules, allChannels)).toEqual({
    levels: [1, 2],
    frequency: MIDDLE,
    // 15 is not an available limit, so the first one is used.
    dailyLimit: 2,
    channels: ['emailChannel'],
    recipients: [
      {id: 5, name: 'Ada'},
      {id: 7, name: 'Ben'},
      {id: 9, name: ''},
    ],
  });
  expect(checkAreNotificationsEnabled(setNotificationsEnabled(rules, false))).toBe(false);
  // With all rules on, the largest limit is 50, which is available and therefore kept.
  expect(getNotificationFormValues(setNotificationsEnabled(rules, true), allChannels)).toMatchObject({
    levels: [0, 1, 2],
    dailyLimit: 50,
  });
});

test('saving the notification form changes all rules except those with an unknown level', () => {
  const rules = [createRule(0), createRule(1), {...createRule(7), note: 'of another kind'}];
  // A deep copy, compared at the end to prove that the given rules and their lists were not
  // changed in place.
  const before = structuredClone(rules);
  const choice = {
    levels: [1],
    frequency: LOW,
    dailyLimit: 20,
    channels: ['pushChannel' as const],
    recipients: [{id: 9, name: 'Cleo'}],
  };
  const cleo = {receiveUserIdList: [9], receiveUserNameList: ['Cleo']};
  // Level 0 is not selected, so it is switched off and takes only the new recipients; its
  // frequency, limit and channels stay.
  expect(applyNotificationFormValues(rules, choice)).toEqual([
    {...rules[0], receive: 0, ...cleo},
    {...rules[1], seriesNum: 12, dailyLimitNum: 20, emailChannel: 0, pushChannel: 1, ...cleo},
    rules[2],
  ]);
  expect(rules).toEqual(before);
});

test('the notification form shows a rule even if its level is a text and its recipients are invalid', () => {
  // Recipients that are not an array are skipped instead of causing an error.
  const odd = createRule(2, {receiveUserIdList: {} as never, receiveUserNameList: null});
  const rules = [{...odd, level: '2' as never}];
  const choice = getNotificationFormValues(rules, allChannels);
  expect(choice).toMatchObject({levels: [2], recipients: []});
  // The level is compared as the number 2 but written back as the text that came.
  expect(applyNotificationFormValues(rules, {...choice, levels: []})).toMatchObject([
    {level: '2', receive: 0},
  ]);
});
