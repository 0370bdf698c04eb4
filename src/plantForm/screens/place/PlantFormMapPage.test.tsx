/** The map as phones have it: a web view, which takes scripts and hands messages on. */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {RootStack} from '@/common/navigation/rootStack';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {settle, startStore} from '@/testing/testStore';
import {PlantFormMapPage} from './PlantFormMapPage';

const mockRun = jest.fn();
jest.mock('react-native-webview', () => {
  const {useImperativeHandle} = jest.requireActual('react');
  const {View} = jest.requireActual('react-native');
  return {
    WebView: ({ref, ...props}: {ref: unknown}) => {
      useImperativeHandle(ref, () => ({injectJavaScript: mockRun}));
      return <View testID="page" {...props} />;
    },
  };
});

/** Opens the map over a form, with a page in it that notes what is called. */
async function open(params: object) {
  const container = createNavigationContainerRef<ParamListBase>();
  const receive = jest.fn();
  const Form = ({route}: any) => receive(route.params?.post) ?? null;
  render(
    <Provider store={startStore()}>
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
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;

  await act(settle);
  const view = screen.getByTestId('page');
  const called: unknown[][] = [];
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void called.push([name, ...values]);
  const send = (url: string) => (data: string) => fireEvent(view, 'message', {nativeEvent: {data, url}});
  const page: Record<string, any> = {
    ReactNativeWebView: {postMessage: send(view.props.source.uri)},
    postMessage: note('unheard'),
  };
  for (const name of ['postChoosedLatLngToWeb', 'fitMarkers', 'setMapType']) page[name] = note(name);
  mockRun.mockImplementation(script => new Function('window', `with (window) {${script}}`)(page));
  act(() => view.props.onLoadEnd({nativeEvent: {}}));
  return {url: new URL(view.props.source.uri), called, page, send, receive};
}

test.each([
  [
    'Mapbox abroad',
    {longitude: 11.6, latitude: '48.1', regionId: 81},
    {mapType: 'mapbox', language: 'en'},
    [
      ['postChoosedLatLngToWeb', 48.1, 11.6, null, null],
      ['fitMarkers', []],
    ],
  ],
  [
    'AMap in China, which speaks Chinese',
    {longitude: 120.1, latitude: 30.2, regionId: '44'},
    {mapType: 'amap', language: 'zh'},
    [['postChoosedLatLngToWeb', 30.2, 120.1, null, null]],
  ],
  ['no place yet', {longitude: 11.6}, {mapType: 'mapbox'}, [['postChoosedLatLngToWeb'], ['fitMarkers', []]]],
])('the page starts with %s', async (_, params, query, shown) => {
  const {url, called} = await open(params);
  expect(Object.fromEntries(url.searchParams)).toMatchObject({editType: 'add', ...query});
  expect(called).toEqual([...shown, ['setMapType', 'roadmap']]);
});

test('what is tapped on the map goes into the form, and nothing else does', async () => {
  const {called, page, send, receive} = await open({longitude: 11.6, latitude: 48.1, type: 'location'});
  called.length = 0;
  const chosen = {type: 'locationChanged', longtitude: '11.5', latitude: 48.25, address: 'Am Feld 1'};
  page.postMessage(JSON.stringify(chosen));
  expect(screen.getByText("48°15'")).toBeTruthy();

  page.postMessage(
    JSON.stringify({type: 'locationChanged', longtitude: 0, latitude: '48"+alert()', address: ''}),
  );
  page.postMessage(JSON.stringify({...chosen, type: 'moved', latitude: 1}));
  page.postMessage('null');
  page.postMessage('no JSON');
  send('https://elsewhere.example/page')(JSON.stringify({...chosen, latitude: 1}));
  // The page knows what was chosen on it.
  expect(called).toEqual([]);

  fireEvent.press(screen.getByRole('button', {name: 'Complete'}));
  await act(settle);
  expect(receive).toHaveBeenLastCalledWith({
    type: 'location',
    curParams: {longitude: 11.5, latitude: 48.25, address: 'Am Feld 1'},
  });
});
