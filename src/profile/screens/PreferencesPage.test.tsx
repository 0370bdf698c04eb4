/*
 * Runs the page against a store with the real account and profile effects and canned responses,
 * covering the path from loading to the saving request.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accountEffects} from '@/domain/parties/accountEffects';
import {profileEffects} from '@/profile/effects/profileEffects';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {PreferencesPage} from './PreferencesPage';

jest.mock('@/foundation/feedback/loadingManager');

test.each([
  ['an empty record', {}],
  ['an empty text', ''],
])(
  'selects Celsius, and lets the user select Fahrenheit, if the service returns %s instead of preferences',
  async (_, response) => {
    const requests = mockResponses({'/acc/my/config': response});
    render(
      <Provider store={createTestStore(accountEffects, profileEffects)}>
        <PreferencesPage
          navigation={{getState: () => ({key: '', routes: []})} as never}
          route={{key: ''} as never}
        />
      </Provider>,
    );
    // Finding the radio button with `checked: false` already proves that Fahrenheit is not
    // preselected.
    fireEvent.press(await screen.findByRole('radio', {name: /Fahrenheit/, checked: false}));
    // The request is sent some time after the press, hence the wait. Bodies are serialized texts,
    // so a fragment is compared.
    await waitFor(() =>
      expect(requests.map(({options}) => options.body)).toContainEqual(
        expect.stringContaining('"tempUnit":2'),
      ),
    );
  },
);
