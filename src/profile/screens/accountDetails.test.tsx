import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {accountEffects} from '@/domain/parties/accountEffects';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {saveToken} from '@/foundation/storage/tokens';
import {profileEffects} from '@/profile/effects/profileEffects';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {profileRoutes} from './profileRoutes';

// Without this mock, timers of the loading overlay would still run after the tests.
jest.mock('@/foundation/feedback/loadingManager');

const OWNER = 1001;

/** Opens a page as the owner of the demonstration plants. */
async function openPage(name: string) {
  const {worlds, requests} = connectService();
  await saveToken(createSession(worlds.CHINA, {accountId: OWNER}));
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={createTestStore(accountEffects, profileEffects)}>
      <NavigationContainer ref={container} initialState={{routes: [{name}]}}>
        <RootStack.Navigator screenOptions={{animation: 'none'}}>
          {createScreens(profileRoutes)}
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  return {world: worlds.CHINA, requests};
}

const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

test.each([
  ['name', 'AccountInfoPage', 'Name', 'Elena Long', 'Elena Long'],
  ['username', 'AccountSecurityPage', 'Username', 'elena-long', 'elena-long'],
  ['e-mail address', 'AccountSecurityPage', 'Email', 'elena@marsh.test', 'elena@marsh.test'],
  ['mobile number', 'AccountSecurityPage', 'Mobile', ' 15112345678', '+8615112345678'],
])('shows the new %s after it was saved', async (_, page, label, entry, shown) => {
  const {world} = await openPage(page);
  await press(label);
  await type(label, entry);
  if (screen.queryByText('Send verification code')) {
    await press('Send verification code');
    await waitFor(() => expect(world.codes).toHaveLength(1));
    await type('Verification code', world.codes[0]!.code);
    await press('OK');
  } else {
    await press('Save');
  }
  expect(await screen.findByText(shown)).toBeTruthy();
});

test('sends the exported personal data to the e-mail address that the user has entered', async () => {
  const {requests} = await openPage('AccountSecurityPage');
  await screen.findByText('owner@vantrelo.test');
  await press('Export personal information');
  await screen.findByText('Elena Marsh');
  await press('Export personal information');
  await type('Email', 'elena@marsh.test');
  await press('OK');
  await press('I see.');
  expect(await screen.findByText('Export personal information')).toBeTruthy();
  expect(requests()).toContain(`/user-s/acc/info/${OWNER}/email/elena@marsh.test/message`);
});
