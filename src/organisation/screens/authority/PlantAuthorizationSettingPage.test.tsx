/*
 * Renders the page with a real test store and mocked responses, and follows one press on the
 * switch. The two cases differ in the answer to the save request, and therefore in the label that
 * must be shown at the end.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {plantOperationEffects} from '@/plant/effects/plantOperationEffects';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {PlantAuthorizationSettingPage} from './PlantAuthorizationSettingPage';

jest.mock('@/foundation/feedback/loadingManager');

const closed = 'Third parties are not allowed to view the power plant';
const open = 'Allow a third party to view the power plant';

test.each([
  ['saves the new setting', {}, open],
  ['returns to its previous position if the service responds with an error', 500, closed],
])('the switch that lets third parties view a plant %s', async (_, answer, shown) => {
  // The mocked service answers with this object, so a later change to it decides what a reload
  // delivers. Here `authOpen: true` means that the switch starts in the closed position.
  const plant = {id: 7, authOpen: true};
  const requests = mockResponses({'/auth/config': answer, '/maintain-s/station/7': plant});
  const store = createTestStore(plantOperationEffects);
  store.dispatch({type: 'openPlantDetail', payload: 7});
  render(
    <Provider store={store}>
      <PlantAuthorizationSettingPage navigation={{} as never} route={{} as never} />
    </Provider>,
  );
  fireEvent.press(await screen.findByRole('switch', {name: closed}));
  // Imitates what the service has stored: false after a successful save, and still true after the
  // error 500.
  plant.authOpen = answer === 500;
  await waitFor(() => expect(requests.some(({address}) => address.endsWith('authOpen=false'))).toBe(true));
  expect(await screen.findByRole('switch', {name: shown})).toBeTruthy();
});
