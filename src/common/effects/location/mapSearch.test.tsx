/*
 * Runs map requests through the real effects and a test store, with only the responses of the
 * services mocked. Each row pairs a service and a language with the request that must be sent and
 * the text that must come out. The search goes through the form's page, from typing a keyword to
 * the list of results; the address lookup is dispatched directly and observed through its
 * callback. Both first set the language and the configuration, because these shape the request and
 * the choice of name.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {locationEffects} from '@/common/effects/locationEffects';
import {RootStack} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {changeLanguage, i18nt} from '@/foundation/i18n/i18n';
import {PlantFormMapSearchPage} from '@/plantForm/screens/place/PlantFormMapSearchPage';
import {REQUEST_LOCATION_ADDRESS, UPDATE_LOCATION} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';

// The timers of the loading overlay would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

/** The position of the phone. */
const latitude = 48.8;
const longitude = 2.3;

/** Sets the language, and the configuration that selects the map service. Requests select AMap by `isInChina`. */
async function start(language: string, provider: string) {
  await changeLanguage(language);
  // This only decides between Google and Mapbox. AMap is chosen by the place itself, so its rows
  // also need `isInChina`.
  jest.replaceProperty(Constant.MAP, 'IS_USE_GOOGLE_MAP', provider === 'Google');
  return {store: createTestStore(locationEffects), isInChina: provider === 'AMap'};
}

/** The path and the query of a request. */
function readAddress(request: {address: string} | undefined) {
  // Decoding lets the rows state keywords and coordinates in plain form. As an object, the query
  // can be compared whatever the order of its parameters.
  const {pathname, searchParams} = new URL(request!.address);
  return [decodeURIComponent(pathname), Object.fromEntries(searchParams)];
}

const key = 'demonstration';
/**
 * The three services describe the same position differently: AMap as one text with the longitude
 * first, Mapbox as a list in that order, and Google with named fields.
 */
const amapPlace = {location: '2.25,48.5', name: 'Louvre', address: 'Paris'};
const mapboxPlace = {center: [2.25, 48.5], place_name: 'Louvre', 'place_name_zh-Hans': '卢浮宫'};
const googlePlace = {
  geometry: {location: {lng: 2.25, lat: 48.5}},
  name: 'Louvre',
  formatted_address: 'Paris',
};

// Google expects the latitude first, the other two the longitude. For German, Google is asked in
// 'de', but AMap and Mapbox fall back to 'en'. Mapbox also returns a Chinese name, which must
// appear only when the language is Chinese.
test.each([
  [
    'AMap',
    'zh',
    '/amap/v3/place/text',
    {key, keywords: 'louvre', location: '2.3,48.8', language: 'zh'},
    {pois: [amapPlace]},
    'Louvre',
  ],
  [
    'AMap',
    'de',
    '/amap/v3/place/text',
    {key, keywords: 'louvre', location: '2.3,48.8', language: 'en'},
    {pois: [amapPlace]},
    'Louvre',
  ],
  [
    'Mapbox',
    'zh',
    '/mapbox/geocoding/v5/mapbox.places/louvre.json',
    {access_token: key, proximity: '2.3,48.8', language: 'zh-Hans'},
    {features: [mapboxPlace]},
    '卢浮宫',
  ],
  [
    'Mapbox',
    'de',
    '/mapbox/geocoding/v5/mapbox.places/louvre.json',
    {access_token: key, proximity: '2.3,48.8', language: 'en'},
    {features: [mapboxPlace]},
    'Louvre',
  ],
  [
    'Google',
    'de',
    '/google/maps/api/place/textsearch/json',
    {key, query: 'louvre', location: '48.8,2.3', language: 'de'},
    {results: [googlePlace]},
    'Louvre',
  ],
])('the map search shows the places that %s finds in the language "%s"', async (...row) => {
  const [provider, language, path, query, response, name] = row;
  const {store, isInChina} = await start(language, provider);
  // The position must be in the store before the page searches: it selects the service and
  // supplies the coordinates in the query.
  store.dispatch({type: UPDATE_LOCATION, payload: {local: isInChina ? 1 : 2, latitude, longitude}});
  const requests = mockResponses({'': response});
  render(
    <Provider store={store}>
      <NavigationContainer>
        <RootStack.Navigator screenOptions={{headerShown: false}}>
          <RootStack.Screen
            name="Search"
            component={PlantFormMapSearchPage as never}
            initialParams={{regionId: null}}
          />
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Lets updates that are pending after the first render finish before the keyword is submitted.
  await act(async () => {});
  fireEvent(screen.getByLabelText(i18nt('plant26')), 'submitEditing', {nativeEvent: {text: 'louvre'}});

  expect(await screen.findByText(name)).toBeTruthy();
  // All three formats must end as longitude, then latitude: 2.25 is 2°15' and 48.5 is 48°30'.
  // Swapped coordinates would fail here.
  expect(screen.getByText(/ 2°15' .* 48°30'$/)).toBeTruthy();
  // Only the listed parameters are compared, so a request may carry others.
  expect(readAddress(requests[0])).toEqual([path, expect.objectContaining(query)]);
});

test.each([
  [
    'AMap',
    'zh',
    '/amap/v3/geocode/regeo',
    {key, location: '2.3,48.8', language: 'zh'},
    {regeocode: {formatted_address: 'Paris'}},
    'Paris',
  ],
  [
    'Mapbox',
    'zh',
    '/mapbox/geocoding/v5/mapbox.places/2.3,48.8.json',
    {access_token: key, language: 'zh-Hans'},
    {features: [mapboxPlace]},
    '卢浮宫',
  ],
  [
    'Google',
    'de',
    '/google/maps/api/geocode/json',
    {key, latlng: '48.8,2.3', language: 'de'},
    {results: [googlePlace]},
    'Paris',
  ],
])('%s finds the address of a position in the language "%s"', async (...row) => {
  const [provider, language, path, query, response, address] = row;
  const {store, isInChina} = await start(language, provider);
  const requests = mockResponses({'': response});
  // Coordinates and `isInChina` come back with the address, so a screen can tell which position
  // was answered.
  const place = {latitude, longitude, isInChina};
  // The last argument names the payload field through which this effect answers; the result is the
  // list of arguments it was called with.
  expect(await store.dispatchAndWait(REQUEST_LOCATION_ADDRESS, place, 'callback')).toEqual([
    true,
    {...place, address},
  ]);
  expect(readAddress(requests[0])).toEqual([path, expect.objectContaining(query)]);
});
