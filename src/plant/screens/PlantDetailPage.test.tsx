/*
 * Renders the plant page in a real stack navigator with a test store and mocked responses, to
 * check when the page clears the plant from the store. The plant is loaded first, then "Back" is
 * pressed, and the name is read once immediately and once after the page has gone.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {plantEffects} from '@/plant/effects/plantEffects';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {PlantDetailPage} from './PlantDetailPage';

/**
 * The route below the plant page gives "Back" a screen to return to.
 */
const Stack = createStackNavigator();

test('keeps the data of the plant during the closing animation of its page, and removes them afterwards', async () => {
  mockResponses({'/station/7?': {name: 'Hillside', gridInterconnectionType: 'EXCESS'}});
  const store = createTestStore(plantEffects);
  render(
    <Provider store={store}>
      <NavigationContainer
        initialState={{index: 1, routes: [{name: 'List'}, {name: 'PlantDetailPage', params: {plantId: 7}}]}}
      >
        <Stack.Navigator screenOptions={{headerShown: false, animation: 'default'}}>
          <Stack.Screen name="List">{() => null}</Stack.Screen>
          <Stack.Screen name="PlantDetailPage" component={PlantDetailPage as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(await screen.findByText('Hillside')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  // Read without waiting, while the page is still mounted and closing.
  expect(store.getState().plantDetail.name).toBe('Hillside');
  // The reset runs when the page unmounts, so the timeout has to outlast the closing animation.
  await waitFor(() => expect(store.getState().plantDetail.name).toBeNull(), {timeout: 4000});
});
