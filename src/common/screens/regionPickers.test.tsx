/*
 * Tests the pickers together with the effects that serve their requests. Only the responses of the
 * service are mocked, so a test runs from the opened page through the request to the shown list.
 * Each picker starts on top of `Opener`, which reports its `post` parameter to `receive`. The
 * language is set once for all tests, so the expected addresses carry the same language code.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {requestConfigTable} from '@/app/startup/requestConfigTable';
import {regionEffects} from '@/common/effects/regionEffects';
import {PostType} from '@/common/navigation/postBack';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {changeLanguage, i18nt} from '@/foundation/i18n/i18n';
import {plantSearchEffects} from '@/home/effects/plantSearchEffects';
import {AreaPickerPage} from '@/home/screens/AreaPickerPage';
import {REQUEST_CURRENCY_LIST, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {createGenericRequestRouters} from '@/store/effects/genericRequests';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {commonRoutes} from './commonRoutes';

/**
 * One generic handler, built from the configuration table, serves both the time zones and the
 * currencies.
 */
const [requests] = createGenericRequestRouters(requestConfigTable);
const dictionaryEffects = {
  [REQUEST_TIMEZONE_LIST]: requests!.handler,
  [REQUEST_CURRENCY_LIST]: requests!.handler,
};

const receive = jest.fn();
/**
 * The mock returns undefined, so each render reports the parameter and the component still renders
 * null.
 */
const Opener = ({route}: {route: {params?: {post?: object}}}) => receive(route.params?.post) ?? null;

/** Opens a picker above a screen that receives the selected entry. */
function openPicker(name: string, params: object) {
  const container = createNavigationContainerRef<ParamListBase>();
  // The navigator starts with the picker already on top, so no navigation call is needed to open
  // it.
  render(
    <Provider store={createTestStore(regionEffects, dictionaryEffects, plantSearchEffects)}>
      <NavigationContainer
        ref={container}
        initialState={{index: 1, routes: [{name: 'Opener'}, {name, params}]}}
      >
        <RootStack.Navigator screenOptions={{animation: 'none'}}>
          <RootStack.Screen name="Opener" component={Opener as never} />
          {createScreens({...commonRoutes, AreaPickerPage: {screen: () => AreaPickerPage}})}
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
}

// The application calls Swedish `sv`, but the service expects `sw`, which is why the addresses
// below contain `lan=sw`.
beforeAll(() => changeLanguage('sv'));

const germany = {id: 81, code: 'DE', name: 'Tyskland'};
const callingCode = {countryCode: 'DE', countryName: 'Tyskland', phonePrefix: '49'};
const berlin = {code: 'Europe/Berlin', displayName: '(UTC+01:00) Berlin'};
const krona = {code: 'SEK', displayName: 'svensk krona'};

test.each([
  [
    'countries for a personal account',
    'CountryListPage',
    {type: PostType.MODIFY_PERSONAL_COUNTRY},
    '/area/searchAreaCountryList?lan=sw',
    germany,
    'Tyskland',
  ],
  [
    'countries for an organisation',
    'CountryListPage',
    {type: PostType.MODIFY_BUSINESS_AREA},
    '/area/searchAreaListByLevel/1?lan=sw',
    germany,
    'Tyskland',
  ],
  [
    'calling codes',
    'PhoneAreaCodeListPage',
    {},
    '/dict/listPhonePrefix?lan=sw',
    callingCode,
    'Tyskland + 49',
  ],
  ['time zones', 'TimezoneListPage', {type: 'timezone'}, '/dict/listTimezone?lan=sw', berlin, /Berlin/],
  ['currencies', 'CurrencyListPage', {type: 'currency'}, '/dict/listCurrency?lan=sw', krona, 'svensk krona'],
])(
  'the picker shows %s in the language of the application',
  async (_, page, params, address, entry, text) => {
    mockResponses({[address]: [entry]});
    openPicker(page, params);
    fireEvent.press(await screen.findByText(text));
    // `Opener` can render without a result before the press, so the last call counts. The picker
    // for calling codes has no `type` and returns its page name and `phonePrefix` instead of
    // `curParams`.
    await waitFor(() =>
      expect(receive).toHaveBeenLastCalledWith(
        'type' in params ? {...params, curParams: entry} : {pageName: page, phonePrefix: entry},
      ),
    );
  },
);

test('the country picker shows the countries that match the entered text', async () => {
  // Both keys are parts of an address. The shorter one also fits the search with a keyword, so the
  // longer one stands first.
  mockResponses({'lan=sw&keyword=tysk': [germany], 'lan=sw': [{id: 33, code: 'FR', name: 'Frankrike'}]});
  openPicker('CountryListPage', {type: PostType.MODIFY_PERSONAL_COUNTRY});
  await screen.findByText('Frankrike');
  fireEvent.changeText(screen.getByLabelText(i18nt('tagaddmainpage_3')), 'tysk');
  // Timers are real here, so the query must wait out the 500 ms delay of the search before the
  // country appears.
  expect(await screen.findByRole('radio', {name: 'Tyskland'})).toBeTruthy();
});

test('the area picker shows the areas of the selected country', async () => {
  // The number in the address is the id of the parent: 0 gives the countries, and 81 is the id of
  // `germany`, whose press requests its areas.
  mockResponses({
    '/area/searchAreaListByPid/0?lan=sw': [{...germany, level: 1, totalLevel: 2}],
    '/area/searchAreaListByPid/81?lan=sw': [{id: 5, name: 'Bayern', level: 2, totalLevel: 2}],
  });
  openPicker('AreaPickerPage', {type: 'region'});
  fireEvent.press(await screen.findByText('Tyskland'));
  expect(await screen.findByText('Bayern')).toBeTruthy();
});
