import {addToSearchHistory, loadSearchHistory} from '@/foundation/storage/searchHistory';
import {Storage} from '@/foundation/storage/storage';
import {rememberLogin} from './rememberedLogin';

const login = {loginType: 'email', password: '', phonePrefix: ''} as const;

test('only the same account is offered what was searched before', async () => {
  const found = async () => (await loadSearchHistory(Storage.USER_LIST_SEARCH_HISTORY)).map(({name}) => name);
  await rememberLogin({...login, account: 'ada@vantrelo.test'});
  await addToSearchHistory(Storage.USER_LIST_SEARCH_HISTORY, 'Marsh');
  await rememberLogin({...login, account: 'ada@vantrelo.test'});
  expect(await found()).toEqual(['Marsh']);
  await rememberLogin({...login, account: 'ben@vantrelo.test'});
  expect(await found()).toEqual([]);
});
