import {REQUEST_OSPRA_ALERT_RULE_ID_LIST} from '@/store/actionTypes';
import {serve, startStore} from '@/testing/testStore';
import {alertRuleEffects} from './alertRuleEffects';

test('keeps the loaded alert rules if a reload fails', async () => {
  const {ask, getState} = startStore(alertRuleEffects);
  serve({'rule-id-list': ['51679']});
  await ask(REQUEST_OSPRA_ALERT_RULE_ID_LIST);
  serve({'rule-id-list': 500});
  await ask(REQUEST_OSPRA_ALERT_RULE_ID_LIST);
  expect(getState().alert.ruleIdList).toEqual(['51679']);
});
