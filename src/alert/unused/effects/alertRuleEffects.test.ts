/*
 * Requests the rule list twice, first answered with one id and then with a 500, and expects the
 * first list to survive, because the effect stores data only on success.
 */
import {REQUEST_OSPRA_ALERT_RULE_ID_LIST} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {alertRuleEffects} from './alertRuleEffects';

test('keeps the loaded alert rules if a reload fails', async () => {
  const {dispatchAndWait, getState} = createTestStore(alertRuleEffects);
  mockResponses({'rule-id-list': ['51679']});
  await dispatchAndWait(REQUEST_OSPRA_ALERT_RULE_ID_LIST);
  mockResponses({'rule-id-list': 500});
  await dispatchAndWait(REQUEST_OSPRA_ALERT_RULE_ID_LIST);
  expect(getState().alert.ruleIdList).toEqual(['51679']);
});
