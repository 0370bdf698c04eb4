/*
 * Plays through a race between two sign-ins with three tables of effect handlers and a test
 * service. A group user starts to open an organisation view, and the response to that request is
 * held back. A second user signs in, and only then is the old response delivered. The store must
 * still describe the second user.
 */
import {waitFor} from '@testing-library/react-native';
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {accountEffects} from '@/domain/parties/accountEffects';
import {getAccessToken} from '@/foundation/storage/tokens';
import {REQUEST_LOGIN4_SWITCH, REQUEST_LOGIN4C_FLOW} from '@/store/actionTypes';
import {connectService, watchScreens} from '@/testing/testService';
import {createTestStore, waitForPromises} from '@/testing/testStore';

// The timers of the loading overlay would keep running after the test.
jest.mock('@/foundation/feedback/loadingManager');

/** Delays the next response from `path`. When the service has sent it, resolves to a function that delivers it. */
const holdResponse = (path: string) =>
  new Promise<() => void>(resolve => {
    const {fetch} = globalThis;
    globalThis.fetch = async (...request) => {
      const response = await fetch(...request);
      if (String(request[0]).includes(path)) {
        // Only the first matching response is held. Restoring `fetch` before the wait lets the
        // second sign-in through, even if it requests the same path.
        globalThis.fetch = fetch;
        // The executor of this promise is the outer `resolve`, so the test receives the function
        // that ends the wait.
        await new Promise<void>(resolve);
      }
      return response;
    };
  });

test('an organisation view that is still loading when another user signs in does not replace the data of that user', async () => {
  connectService();
  const store = createTestStore(signInEffects, accountSetupEffects, accountEffects);
  const signIn = async (name: string, page: string) => {
    const screens = watchScreens('Root', 'LoginPage');
    const username = `${name}@vantrelo.test`;
    const payload = {loginType: 'email', username, password: 'Sunny-2024', phonePrefix: '86'};
    store.dispatch({type: REQUEST_LOGIN4C_FLOW, payload});
    await waitFor(() => expect(screens().at(-1)?.name).toBe(page));
  };

  await signIn('group', 'LoginChooseBusinessPage');
  const [organisation] = store.getState().mine.orgList;
  const responseHeld = holdResponse('/login-user');
  store.dispatch({
    type: REQUEST_LOGIN4_SWITCH,
    payload: {org_id: organisation!.org.id, org: organisation, access_token: await getAccessToken()},
  });
  const release = await responseHeld;

  await signIn('owner', 'HomeCard');
  release();
  // Gives the late response time to be processed. Otherwise the check could pass before a wrong
  // update reaches the store.
  await waitForPromises();
  const {mine, permissionInfo} = store.getState();
  expect([mine.userInfo.email, permissionInfo.isBusiness]).toEqual(['owner@vantrelo.test', false]);
});
