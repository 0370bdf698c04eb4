/*
 * Renders the summary page with a test store and a real stack navigator, then checks the visible
 * texts. Each test fills the plant record through `draw` and varies only the fields that matter to
 * it.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {createTestStore} from '@/testing/testStore';
import {PlantFlowSummaryPage} from './PlantFlowSummaryPage';

const Stack = createStackNavigator();

/**
 * Fields in `record` override the defaults, because they are spread last.
 */
const draw = (powerSystemType: string, record: object = {}) => {
  const store = createTestStore();
  store.dispatch({
    type: 'resetPlantDetail',
    payload: {
      name: 'Marsh family home',
      powerSystemType,
      batteryPower: -500,
      batteryStatus: 'CHARGE',
      ...record,
    },
  });
  // The page expects `navigation` and `route` from a navigator. Hiding the navigator's header
  // leaves the page's own as the only source of the title and the "Back" button.
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="Summary" component={PlantFlowSummaryPage as never} initialParams={{}} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
};

// 45.05 loses its decimals, 45.5 is padded to two, and a null charge counts as 0.
test.each([
  [45.05, '45%'],
  [45.5, '45.50%'],
  [null, '0%'],
])('the summary of a plant that is not online shows a battery charge of %s as %s', (batterySoc, charge) => {
  draw('BATTERY_BACKUP', {batterySoc});
  expect(screen.getByText('Marsh family home')).toBeTruthy();
  // The battery power in the record is -500: the diagram shows the amount without its sign.
  expect(screen.getByText('500 W')).toBeTruthy();
  expect(screen.getByText(charge)).toBeTruthy();
});

test('the summary of a plant without measured consumption has no energy-flow diagram, and "Back" removes its data', () => {
  draw('DISTRIBUTED_FULLY');
  expect(screen.queryByText('Power grid')).toBeNull();
  fireEvent.press(screen.getByLabelText('Back'));
  // The route has no `plantName`, so nothing replaces the name once the store is cleared.
  expect(screen.queryByText('Marsh family home')).toBeNull();
});

test('the summary of a plant links to the plant information only if the user may see it', () => {
  const limited = {id: 7, roleCode: [{code: 'other', isOn: 2}], entityRel: {id: 3}};
  draw('EXCESS', {plantId: 7, plantInfo: limited});
  expect(screen.queryByText('power plant information')).toBeNull();
  // Without this, the first page would still be mounted beside the second one.
  screen.unmount();
  draw('EXCESS', {plantId: 7, plantInfo: {id: 7}});
  expect(screen.getByText('power plant information')).toBeTruthy();
});
