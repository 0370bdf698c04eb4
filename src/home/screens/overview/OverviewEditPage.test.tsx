/*
 * Runs the edit page in a real navigator and store, with only the service responses mocked. The
 * user's actions go through the accessible buttons and the card's accessibility action, so they
 * take the page's own state updates. The result is checked twice: in the order on the screen, then
 * in the body of the last request.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {overviewCardEffects} from '@/home/effects/overviewCardEffects';
import {REQUEST_OVERVIEW_CHECKED_PANEL_LIST} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {OverviewEditPage} from './OverviewEditPage';

const Stack = createStackNavigator();

test('saves the overview cards in the displayed order after the user has removed, moved and added a card', async () => {
  // The cards start as 14, 15, 16. Removing 14 leaves 15, 16, the increment gives 16, 15, and
  // adding 14 again gives 16, 15, 14.
  const requests = mockResponses({
    'panel/checked': [14, 15, 16].map(panelId => ({panelId, sort: panelId, isChecked: 1})),
    'panel/list': [14, 15, 16].map(id => ({id})),
    'panel/a': {},
  });
  const store = createTestStore(overviewCardEffects);
  // The edit page requests the cards itself only on a retry, so they are loaded here.
  store.dispatch({type: REQUEST_OVERVIEW_CHECKED_PANEL_LIST});
  render(
    <Provider store={store}>
      <NavigationContainer
        initialState={{index: 1, routes: [{name: 'Overview'}, {name: 'OverviewEditPage'}]}}
      >
        <OverlayHost>
          <Stack.Navigator>
            <Stack.Screen name="Overview">{() => null}</Stack.Screen>
            <Stack.Screen name="OverviewEditPage" component={OverviewEditPage as never} />
          </Stack.Navigator>
        </OverlayHost>
      </NavigationContainer>
    </Provider>,
  );
  const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
  const history = await screen.findByRole('adjustable', {name: 'Overall history of power production'});
  press('Remove: power plant status briefing');
  fireEvent(history, 'accessibilityAction', {nativeEvent: {actionName: 'increment'}});
  press('Add card');
  fireEvent.press(await screen.findByRole('button', {name: /^Add card: /}));

  const cards = screen.getAllByRole('adjustable').map(({props}) => props.accessibilityLabel);
  expect(cards).toEqual([
    'General situation of power production',
    'Overall history of power production',
    'power plant status briefing',
  ]);
  // The body holds just the panel ids. Their order in the array carries the sorting.
  press('Complete');
  await waitFor(() =>
    expect(requests.at(-1)?.options.body).toBe('[{"panelId":16},{"panelId":15},{"panelId":14}]'),
  );
});
