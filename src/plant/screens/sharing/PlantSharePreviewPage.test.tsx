/*
 * Renders the share page with a test store and a real stack navigator, while the capture, the
 * share dialog and the server responses are mocked. The navigator is needed because the page puts
 * its button in the header and loads its data on focus.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {shareAsync} from 'expo-sharing';
import {Provider} from 'react-redux';
import {plantEffects} from '@/plant/effects/plantEffects';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {PlantSharePreviewPage} from './PlantSharePreviewPage';

/**
 * Jest moves jest.mock calls above this declaration, and lets their factories use an outer
 * variable only if its name starts with "mock".
 */
const mockCapture = jest.fn();
// The wrapper reads mockCapture only when a capture is made. Passing it directly would read it
// before it is initialised.
jest.mock('react-native-view-shot', () => ({captureRef: (...request: unknown[]) => mockCapture(...request)}));
jest.mock('expo-sharing', () => ({shareAsync: jest.fn(async () => undefined)}));

const Stack = createStackNavigator();

function openPreview() {
  render(
    <Provider store={createTestStore(plantEffects)}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="Share"
            component={PlantSharePreviewPage as never}
            initialParams={{plantId: 7}}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

test('the share page shares the card of a plant as an image, and allows a retry after an error', async () => {
  mockResponses({'/station/7?': {name: 'Hillside', gridInterconnectionType: 'EXCESS'}});
  openPreview();
  expect(await screen.findByText('Hillside')).toBeTruthy();

  // Looked up anew each time, because the page sets a new header button after a render.
  const share = () => screen.getByRole('button', {name: 'Share power plant'});
  jest.spyOn(console, 'warn').mockImplementation();
  mockCapture.mockRejectedValueOnce(new Error('no memory')).mockResolvedValue('/tmp/card.jpg');
  fireEvent.press(share());
  expect(share()).toBeDisabled();
  await waitFor(() => expect(share()).toBeEnabled());

  // An earlier press would count as a double tap.
  fireEvent.press(share(), {timeStamp: Date.now() + 1000});
  // The capture gives a bare path, and what is shared has the file scheme in front of it.
  await waitFor(() => expect(shareAsync).toHaveBeenCalledWith('file:///tmp/card.jpg', expect.anything()));
});

test('the share page shows its chart and times in the time zone of the plant, not in that of the phone', async () => {
  // 1 May at the plant, but still 30 April in Europe, and in China, whose time zone is the default.
  const lastUpdateTime = Date.parse('2024-05-01T02:00+12:00') / 1000;
  // 02:00 at UTC+12 is 14:00 UTC on 30 April. The mocked record request asks for 1 May, so the
  // chart gets its point only if the day is worked out in the time zone of the plant.
  mockResponses({
    '/station/7?': {gridInterconnectionType: 'DISTRIBUTED_FULLY', region: {timezone: 'Pacific/Tarawa'}},
    '/operating/system/7': {lastUpdateTime},
    '/record?year=2024&month=05&day=01': {records: [{dateTime: lastUpdateTime, generationPower: 2000}]},
  });
  openPreview();
  expect(await screen.findByRole('img', {name: 'Production power: 02:00, 2kW'})).toBeTruthy();
  expect(screen.getByText('Last update:2024/05/01 02:00:00 UTC+12:00')).toBeTruthy();
});
