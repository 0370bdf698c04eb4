/** Tests the map in the web view of a phone, which runs scripts in the map page and forwards its messages. */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {RootStack} from '@/common/navigation/rootStack';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {PlantFormMapPage} from './PlantFormMapPage';

/**
 * Jest moves `jest.mock` above the imports and lets its factory refer only to outer variables
 * whose names start with `mock`. For the same reason the factory loads React and React Native
 * itself.
 */
const mockRunScript = jest.fn();
jest.mock('react-native-webview', () => {
  const {useImperativeHandle} = jest.requireActual('react');
  const {View} = jest.requireActual('react-native');
  return {
    WebView: ({ref, ...props}: {ref: unknown}) => {
      // Scripts that the map page injects through its ref end up in `mockRunScript` instead of a
      // real web view.
      useImperativeHandle(ref, () => ({injectJavaScript: mockRunScript}));
      // Passing on the props lets the tests read the source address, call `onLoadEnd` and fire
      // `message` events on a plain view.
      return <View testID="page" {...props} />;
    },
  };
});

/** Opens the map on top of a form. The web view contains a mocked page, which records all function calls. */
async function openMap(params: object) {
  const container = createNavigationContainerRef<ParamListBase>();
  const receive = jest.fn();
  // Records `params.post` on each render, which is undefined until the map hands something back.
  // The mock returns undefined, so `?? null` makes the component render nothing.
  const Form = ({route}: any) => receive(route.params?.post) ?? null;
  render(
    <Provider store={createTestStore()}>
      <NavigationContainer
        ref={container}
        initialState={{index: 1, routes: [{name: 'Form'}, {name: 'PlantFormMapPage', params}]}}
      >
        <RootStack.Navigator screenOptions={{headerShown: false, animation: 'none'}}>
          <RootStack.Screen name="Form" component={Form} />
          <RootStack.Screen name="PlantFormMapPage" component={PlantFormMapPage as never} />
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // The container sets its ref during rendering, so the shared holders can be filled only now.
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;

  await act(waitForPromises);
  const view = screen.getByTestId('page');
  const calls: unknown[][] = [];
  const recordCall =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  // The event carries the address that a message comes from. Messages of the page itself use the
  // address of the source; a test can pass a different one.
  const send = (url: string) => (data: string) => fireEvent(view, 'message', {nativeEvent: {data, url}});
  const page: Record<string, any> = {
    ReactNativeWebView: {postMessage: send(view.props.source.uri)},
    postMessage: recordCall('window.postMessage'),
  };
  for (const name of ['postChoosedLatLngToWeb', 'fitMarkers', 'setMapType']) page[name] = recordCall(name);
  // `with` resolves bare names in a script to the properties of `page`, so a call like
  // `setMapType('roadmap')` reaches its recorder. It works because `new Function` creates code in
  // sloppy mode.
  mockRunScript.mockImplementation(script => new Function('window', `with (window) {${script}}`)(page));
  // Reports that the page has loaded. The recorders must be in place before this, or the calls
  // that follow would be lost.
  act(() => view.props.onLoadEnd({nativeEvent: {}}));
  return {url: new URL(view.props.source.uri), calls, page, send, receive};
}

// Each row holds the route parameters, the expected query and the expected calls. Latitude comes
// first in the calls, and the text '48.1' must arrive as the number 48.1.
test.each([
  [
    'Mapbox and the location of a plant outside China',
    {longitude: 11.6, latitude: '48.1', regionId: 81},
    {mapType: 'mapbox', language: 'en'},
    [
      ['postChoosedLatLngToWeb', 48.1, 11.6, null, null],
      ['fitMarkers', []],
    ],
  ],
  [
    'AMap in Chinese and the location of a plant in China',
    {longitude: 120.1, latitude: 30.2, regionId: '44'},
    {mapType: 'amap', language: 'zh'},
    [['postChoosedLatLngToWeb', 30.2, 120.1, null, null]],
  ],
  [
    'no location if the plant has no latitude',
    {longitude: 11.6},
    {mapType: 'mapbox'},
    [['postChoosedLatLngToWeb'], ['fitMarkers', []]],
  ],
])('the map opens with %s', async (_, params, query, shown) => {
  const {url, calls} = await openMap(params);
  // Further query parameters are allowed here, whereas the list of calls below must match exactly,
  // including its order with `setMapType` last.
  expect(Object.fromEntries(url.searchParams)).toMatchObject({editType: 'add', ...query});
  expect(calls).toEqual([...shown, ['setMapType', 'roadmap']]);
});

test('the form receives the location that the user selects on the map, and invalid messages are ignored', async () => {
  const {calls, page, send, receive} = await openMap({longitude: 11.6, latitude: 48.1, type: 'location'});
  // Drops the calls made while opening, so that the check for an empty list covers only what
  // happens after the selection.
  calls.length = 0;
  // The message spells its key `longtitude` and holds a text, but the form gets `longitude` as the
  // number 11.5.
  const chosen = {type: 'locationChanged', longtitude: '11.5', latitude: 48.25, address: 'Am Feld 1'};
  page.postMessage(JSON.stringify(chosen));
  // The page shows degrees and minutes: 0.25 degrees are 15 minutes.
  expect(screen.getByText("48°15'")).toBeTruthy();

  // From here on each message has one defect: a latitude that is no number, another type, JSON
  // without an object, no JSON at all, or a foreign address. Accepting the latitude of 1 would
  // show in the result below, which still expects 48.25.
  page.postMessage(
    JSON.stringify({type: 'locationChanged', longtitude: 0, latitude: '48"+alert()', address: ''}),
  );
  page.postMessage(JSON.stringify({...chosen, type: 'moved', latitude: 1}));
  page.postMessage('null');
  page.postMessage('no JSON');
  send('https://elsewhere.example/page')(JSON.stringify({...chosen, latitude: 1}));
  // The map already shows a location that the user has selected on it, so the application does not send it back.
  expect(calls).toEqual([]);

  fireEvent.press(screen.getByRole('button', {name: 'Complete'}));
  await act(waitForPromises);
  // Only the last call counts, since the form has already rendered without a result.
  expect(receive).toHaveBeenLastCalledWith({
    type: 'location',
    curParams: {longitude: 11.5, latitude: 48.25, address: 'Am Feld 1'},
  });
});
