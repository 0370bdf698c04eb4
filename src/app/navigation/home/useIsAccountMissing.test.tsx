/*
 * Tests the retry timing of the hook with fake timers, a real navigator and a store that runs the
 * account effects against mocked responses.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {RootStack} from '@/common/navigation/rootStack';
import {UPDATE_MINE_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {useIsAccountMissing} from './useIsAccountMissing';

test('useIsAccountMissing requests the account again until it has loaded', async () => {
  jest.useFakeTimers();
  const responses: Record<string, unknown> = {'/login-user': 500};
  const requests = mockResponses(responses);
  const store = createTestStore(accountSetupEffects);
  function Home() {
    useIsAccountMissing();
    return null;
  }
  render(
    <Provider store={store as never}>
      <NavigationContainer>
        <RootStack.Navigator>
          <RootStack.Screen name="HomeCard" component={Home} />
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  // Longer than both retry delays, so a request sent without a missing account would show up here.
  await wait(15_000);
  expect(requests).toEqual([]);

  act(() => void store.dispatch({type: UPDATE_MINE_INFO, payload: {isMissing: true}}));
  // The first retry comes after 2 s and fails. The next one follows 10 s later, at about 12 s, so
  // the account is still missing at 11 s.
  await wait(11_000);
  expect(store.getState().mine.isMissing).toBe(true);
  responses['/login-user'] = {userInfo: {id: 7, name: 'Elena'}};
  // This reaches 22 s, which includes the retry at about 12 s that now succeeds.
  await wait(11_000);
  expect([store.getState().mine.isMissing, store.getState().mine.userInfo.name]).toEqual([false, 'Elena']);
  jest.useRealTimers();
});
