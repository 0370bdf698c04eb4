import {publishStore} from '@/foundation/holders/globalStore';
import {saveToken} from '@/foundation/storage/tokens';
import {UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {login4C, login4Captcha, login4Switch} from './tokenService';

test('sends all fields of each token request, but not the token of the current session', async () => {
  const store = createTestStore();
  publishStore(store);
  const children = ['AS', 'EU'].map(key => ({id: key, key, name: ''}));
  store.dispatch({
    type: UPDATE_DATA_CENTER,
    payload: {key: 'FOREIGN_1', userArea: {key: 'FOREIGN_1', children}},
  });
  await saveToken({token_type: 'bearer', access_token: 'held'});
  const requests = mockResponses({'': {}});

  const person = {username: '447700900001', identity_type: 1, awscToken: 'slid'};
  await login4C({...person, password: 'digest', clear_text_pwd: 'a&b c'});
  await login4Captcha({...person, password: '123456'});
  await login4Switch({org_id: 0, access_token: 'held'});

  expect(requests.map(({options}) => options.body)).toEqual([
    'grant_type=password&username=447700900001&password=digest&clear_text_pwd=a%26b%20c&client_id=test' +
      '&identity_type=1&record_flag=0&system=Vantrelo&businessArea=FOREIGN_1&businessSubArea=AS%2CEU' +
      '&sessionId=&token=slid&sign=&scene=&appKey=&googleResponse=&googleSiteKey=&googleExpectedAction=',
    'grant_type=password&username=447700900001&password=123456&client_id=test&identity_type=1' +
      '&password_type=captcha&record_flag=0&system=Vantrelo',
    'grant_type=switch_org&client_id=test&org_id=0&access_token=held&record_flag=0&system=Vantrelo',
  ]);
  const authorization = requests.map(
    ({options}) => (options.headers as Record<string, string>).Authorization,
  );
  expect(authorization).toEqual([undefined, undefined, undefined]);
});
