/*
 * Mounts the real page in a stack navigator, with a test store and a test service, and follows the
 * state of its "Save" button.
 */
import {NavigationContainer} from '@react-navigation/native';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {regionEffects} from '@/common/effects/regionEffects';
import {RootStack} from '@/common/navigation/rootStack';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {CreateUserPage} from './CreateUserPage';

test('"Save" in the form for a new account is busy until the calling code for the phone number is loaded', async () => {
  // The delay is set before rendering, so the answer stays open long enough for the busy state to
  // be seen.
  connectService().force({path: '/region-s/dict/listPhonePrefix', delay: 300});
  render(
    <Provider store={createTestStore(regionEffects)}>
      <NavigationContainer>
        <RootStack.Navigator>
          <RootStack.Screen
            name="CreateUserPage"
            getComponent={() => CreateUserPage as never}
            initialParams={{plantId: 1, backTo: 'PlantDetailPage'}}
          />
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // A function, so that each expectation queries the current tree.
  const save = () => screen.getByRole('button', {name: 'Save'});
  // The form starts with the e-mail address, which needs no calling code.
  expect(save()).not.toBeBusy();
  fireEvent.press(screen.getByRole('tab', {name: /^Mobile number/}));
  expect(save()).toBeBusy();
  await waitFor(() => expect(save()).not.toBeBusy());
});
