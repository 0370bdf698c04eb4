/*
 * Renders the plant list page in a navigator with a test store, the effects behind the list and
 * mocked responses, then checks what the user sees and what the page asks of the service. Each
 * test starts with `openPlantList`, which sets the account and its permissions before rendering
 * and returns the means to inspect or change the traffic. Tests then act through accessible roles
 * and names, and compare the latest search request with the conditions they expect. Requests are
 * answered asynchronously, so results are awaited before they are checked.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {RefreshControl, StyleSheet, View, type ViewStyle} from 'react-native';
import {Provider} from 'react-redux';
import type {ReactTestInstance} from 'react-test-renderer';
import {pickPlantParameters} from '@/domain/plants/plantListActions';
import {AccountType} from '@/foundation/enums/accountType';
import {plantColumnEffects} from '@/home/effects/plantColumnEffects';
import {plantListEffects} from '@/home/effects/plantListEffects';
import {tagEffects} from '@/home/effects/tagEffects';
import {UPDATE_ACCOUNT_TYPE, UPDATE_PERMISSION_INFO} from '@/store/actionTypes';
import {createInitialPlantColumns} from '@/store/records/plantListDefaults';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {ThemePalette} from '@/theme/palette';
import {MonitorListPage} from './MonitorListPage';

// Tests render without a native layout, so the measurement is replaced by a fixed position.
jest.mock('@/ui/measureInApp', () => ({measureInApp: async () => ({top: 0, height: 0})}));
// Applies to the whole file. `press` depends on it to move the clock forward without a real wait.
jest.useFakeTimers();

const Stack = createStackNavigator();

/**
 * The values are chosen so that a mix-up shows. The two warning statuses differ, and so do the two
 * totals: the total column expects 76.54 MWh, which comes from `generationUploadTotalOffset` and
 * not from `generationTotal`. The creation time is 14 November 2023, 22:13 in UTC, but already 15
 * November in the time zone of the plant, so the list must show 23/11/15.
 */
const hillside = {
  station: {
    id: 7,
    name: 'Hillside',
    networkStatus: 'PARTIAL_OFFLINE',
    businessWarningStatus: 'ALERTING',
    consumerWarningStatus: 'NORMAL',
    generationPower: 1234,
    generationValue: 21,
    generationMonth: 432,
    generationYear: 5432,
    generationTotal: 65_432,
    generationUploadTotalOffset: 76_543,
    installedCapacity: 9.75,
    generationCapacity: '0.1266',
    fullPowerHoursDay: 2.15,
    createdDate: 1_700_000_000,
    regionTimezone: 'PRC',
  },
};

/**
 * Without this entry in `codeList`, the page is expected to show a message instead of plants.
 */
const LIST_PLANTS = {code: 'A/B/A1', isOn: 2};
const LIST_TAGS = {code: 'D/B/A1', isOn: 2};

/**
 * The defaults give an organisation that may list plants and tags. The cast to `object` widens the
 * parameter, so that other account types can be passed too.
 */
function openPlantList({
  accountType = AccountType.BUSINESS_MEMBER as object,
  codeList = [LIST_PLANTS, LIST_TAGS],
} = {}) {
  // The counts agree with each other: 41 + 6 + 5 + 2 plants by communication and 3 + 51 by alarm
  // both give the total of 54. The object is returned to the tests, which can replace an entry to
  // change a later response.
  const responses: Record<string, unknown> = {
    '/v2/search': {total: 1, data: [hillside]},
    'status/counting': {
      total: 54,
      communicationNormal: 41,
      communicationAllOffline: 6,
      communicationPartialOffline: 5,
      communicationNoDevice: 2,
      alertAlerting: 3,
      alertNormal: 51,
    },
    '/tag/list': {total: 1, data: [{id: 4, name: 'Leased'}]},
  };
  // The responses must be in place before the page renders, because it loads its data without any
  // action of the user.
  const requests = mockResponses(responses);
  const store = createTestStore(plantListEffects, plantColumnEffects, tagEffects);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: accountType});
  store.dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList}});
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="Monitor" component={MonitorListPage as never} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

  /** Returns the sort order and the conditions of the latest search. */
  const getSearch = () => {
    // Takes the last match, since a test causes several searches. It throws if none has been sent
    // yet, so the tests wait for a plant first.
    const {address, options} = requests.findLast(request => request.address.includes('/v2/search'))!;
    const {station, ...conditions} = JSON.parse(String(options.body));
    // Merges the query, the `station` object and the rest of the body into one flat object. Query
    // values are strings, while body values keep their JSON types, so an expected value has to be
    // `'true'` for the one and `true` for the other.
    return {...Object.fromEntries(new URL(address).searchParams), ...station, ...conditions};
  };
  return {store, responses, requests, getSearch};
}

/**
 * The accessible name of a row starts with the name of the plant and goes on with its statuses and
 * values, so the pattern matches just the start.
 */
const findPlant = () => screen.findByRole('button', {name: /^Hillside/});
const getButton = (name: string) => screen.getByRole('button', {name});

/** Waits before the press, because buttons ignore a second press within a second. */
function press(element: ReactTestInstance) {
  jest.advanceTimersByTime(1100);
  fireEvent.press(element);
}

// Both accounts receive the same plant. The organisation sees its `businessWarningStatus`,
// ALERTING, as "Alarm", and the personal account sees its `consumerWarningStatus`, NORMAL, as "No
// alarm". The values also differ in number and order.
test.each([
  {
    viewer: 'an organisation',
    accountType: AccountType.BUSINESS_MEMBER,
    states: ['Some devices offline', 'Alarm'],
    values: 'Production power: 1.23 kW, Daily production: 21 kWh, Installed capacity: 9.75 kWp',
    hasFilter: true,
  },
  {
    viewer: 'a personal account',
    accountType: AccountType.PERSONAL_USER,
    states: ['Some devices offline', 'No alarm'],
    values: 'Daily production: 21 kWh, Production power: 1.23 kW',
    hasFilter: false,
  },
])(
  'shows the statuses and values of a plant to $viewer',
  async ({accountType, states, values, hasFilter}) => {
    openPlantList({accountType});
    expect(await findPlant()).toHaveAccessibleName(`Hillside, ${states.join(', ')}, ${values}`);
    // Includes elements hidden from accessibility, so that icons inside the row are found as well.
    // Comparing the whole array also fails on an additional or swapped icon.
    const icons = screen.getAllByRole('image', {includeHiddenElements: true});
    expect(icons.map(({props}) => props.accessibilityLabel)).toEqual(states);
    // "Screen" is the label of the filter button. `queryByRole` returns null for a missing button,
    // where `getByRole` would throw.
    expect(screen.queryByRole('button', {name: 'Screen'}) !== null).toBe(hasFilter);
  },
);

test('the plant list shows each value above the title of its column', async () => {
  const {store} = openPlantList();
  await findPlant();
  // Dispatching the action selects every initial column at once, which the dialog would refuse
  // because of its limit of three.
  store.dispatch(pickPlantParameters(createInitialPlantColumns().map(({key}) => key)));
  // Each pair is the formatted value and its title. For example, a `generationCapacity` of
  // '0.1266' becomes 12.66 %, and a `generationPower` of 1234 W becomes 1.23 kW.
  const columns = [
    ['1.23 kW', 'Production power'],
    ['21 kWh', 'Daily production'],
    ['9.75 kWp', 'Installed capacity'],
    ['12.66 %', 'Power normalization'],
    ['2.15 h', 'Full-capacity production hours of the day'],
    ['432 kWh', 'Monthly production'],
    ['76.54 MWh', 'Total production'],
    ['23/11/15', 'Date of station completion'],
  ];
  // The pairs are joined without a separator, as in "1.23 kWProduction power21 kWh", so this
  // checks the order of the columns as well as their texts.
  await waitFor(() => expect(screen.root).toHaveTextContent(columns.flat().join(''), {exact: false}));
});

test('shows a message instead of plants until the account has the permission to list them', async () => {
  const {store, requests} = openPlantList({codeList: [LIST_TAGS]});
  expect(screen.getByText(/^No permission/)).toBeTruthy();
  // Not even the status counts or the tags may be requested while the permission is missing.
  expect(requests).toEqual([]);
  // Nothing is pressed after this. The page has to start loading by itself when the permission
  // arrives.
  store.dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList: [LIST_PLANTS]}});
  await findPlant();
  expect(screen.queryByText(/^No permission/)).toBeNull();
});

test('pulling down the plant list loads new values, then hides the spinner', async () => {
  const {responses} = openPlantList();
  await findPlant();
  // A function, because the props change with each render and a stored copy would keep the old
  // `refreshing`.
  const refreshControl = () => screen.UNSAFE_getByType(RefreshControl).props;
  // The next search reads the replaced entry. 987 is below 1000, so the new value is shown in W
  // and not in kW.
  responses['/v2/search'] = {total: 1, data: [{station: {...hillside.station, generationPower: 987}}]};
  // The handler is called directly instead of through `fireEvent`, so `act` is needed to apply the
  // state update before the next check.
  act(() => refreshControl().onRefresh());
  expect(refreshControl().refreshing).toBe(true);
  await screen.findByRole('button', {name: /Production power: 987 W/});
  await waitFor(() => expect(refreshControl().refreshing).toBe(false));
});

test('lets the user select up to three columns for the plant list', async () => {
  openPlantList();
  await findPlant();
  // The button that opens the column dialog is named after the selected columns, joined by commas.
  press(getButton('Production power,Daily production,Installed capacity'));
  // Three columns are already selected, so this fourth one is refused with a message.
  press(await screen.findByRole('checkbox', {name: 'Monthly production'}));
  expect(screen.getByRole('alert')).toHaveTextContent('Select up to 3');
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull());

  // Clearing one column first makes room for another. The new column comes last, after the two
  // that remain.
  press(screen.getByRole('checkbox', {name: 'Production power'}));
  press(screen.getByRole('checkbox', {name: 'Monthly production'}));
  press(getButton('OK'));
  const values = 'Daily production: 21 kWh, Installed capacity: 9.75 kWp, Monthly production: 432 kWh';
  expect(await findPlant()).toHaveAccessibleName(`Hillside, Some devices offline, Alarm, ${values}`);
  expect(getButton('Monthly production')).toBeTruthy();
});

/** Returns the highlighted sort arrows, such as "Daily production down". */
function getSortingArrows() {
  const titles = ['Name of power plant', 'Production power', 'Daily production', 'Installed capacity'];
  return titles.flatMap(title => {
    const styles = getButton(title)
      .findAllByType(View)
      .map(({props}) => StyleSheet.flatten<ViewStyle>(props.style));
    // The arrows are triangles drawn with borders: a coloured bottom border points up, and a
    // coloured top border points down.
    const isColored = (side: 'borderBottomColor' | 'borderTopColor') =>
      styles.some(style => style[side] === ThemePalette.themeColor);
    // Up and down are reported separately, so a column with both arrows coloured would give two
    // entries and fail the test.
    return [
      ...(isColored('borderBottomColor') ? [`${title} up`] : []),
      ...(isColored('borderTopColor') ? [`${title} down`] : []),
    ];
  });
}

test('pressing a column title sorts the plants by this column, and colours the arrow of the direction', async () => {
  const {getSearch} = openPlantList();
  await findPlant();
  // Reads the latest search on every call, so `waitFor` can repeat it until the new request has
  // been sent.
  const getOrder = () => [getSearch()['order.property'], getSearch()['order.direction']];
  expect(getOrder()).toEqual(['name', 'ASC']);
  expect(getSortingArrows()).toEqual(['Name of power plant up']);

  // The first press on another column sorts it in ascending order, and a second press on the same
  // column reverses the direction.
  press(getButton('Daily production'));
  await waitFor(() => expect(getOrder()).toEqual(['generation_value', 'ASC']));
  expect(getSortingArrows()).toEqual(['Daily production up']);

  press(getButton('Daily production'));
  await waitFor(() => expect(getOrder()).toEqual(['generation_value', 'DESC']));
  expect(getSortingArrows()).toEqual(['Daily production down']);
});

test('the status panel shows how many plants have each status, and filters the list by the selected one', async () => {
  const {getSearch} = openPlantList();
  await findPlant();
  press(await screen.findByRole('button', {name: 'All(54)'}));
  // The options in the panel use a full-width colon, unlike the button, which puts the count in
  // brackets.
  await screen.findByRole('radio', {name: 'All：54', checked: true});
  for (const name of [
    'Communication is normal：41',
    'Accessing：2',
    'All devices offline：6',
    'Some devices offline：5',
    'There is an alarm：3',
  ]) {
    expect(screen.getByRole('radio', {name})).toBeTruthy();
  }
  // The selected status must reach both the title of the button, with its count of 51, and the
  // search, as NORMAL.
  press(screen.getByRole('radio', {name: 'No alarm：51'}));
  press(getButton('OK'));
  expect(await screen.findByRole('button', {name: 'No alarm(51)'})).toBeTruthy();
  await waitFor(() => expect(getSearch()).toMatchObject({warningStatus: 'NORMAL'}));
});

// Each row pairs an option with the conditions that it adds to the search. The tag "Leased" is
// sent as its id, 4, from the mocked tag list.
test.each([
  ['power plants created by the business', {stationSource: 0}],
  ['power plants authorized to the business', {stationSource: 1}],
  ["power plants I'm following", {following: 'true'}],
  ['Leased', {tagIds: [4]}],
  ['Connected to the grid', {operating: true}],
  ['Not connected to the grid', {operating: false}],
  ['PV + power grid', {gridInterconnectionType: 'DISTRIBUTED_FULLY'}],
  ['Ground power plant', {type: 'GROUND'}],
])('the filter "%s" narrows the list until it is cleared', async (option, conditions) => {
  const {getSearch} = openPlantList();
  await findPlant();
  // The search before filtering is the baseline. Comparing with `toEqual` proves that the option
  // adds its own conditions and nothing else, and that clearing it leaves none behind.
  const unfiltered = getSearch();
  press(getButton('Screen'));
  press(await screen.findByRole('checkbox', {name: option}));
  press(getButton('OK'));
  const clear = await screen.findByRole('button', {name: /^Clear: /});
  expect(clear.props.accessibilityLabel).toContain(option);
  await waitFor(() => expect(getSearch()).toEqual({...unfiltered, ...conditions}));

  press(clear);
  await waitFor(() => expect(getSearch()).toEqual(unfiltered));
  expect(screen.queryByRole('button', {name: /^Clear/})).toBeNull();
});

test('filters plants by a capacity range that the user has selected and then edited', async () => {
  const {getSearch} = openPlantList();
  await findPlant();
  press(getButton('Screen'));
  // Reads both fields anew, since selecting a range fills them in. An open range leaves its upper
  // bound empty.
  const getBounds = () =>
    ['Min capacity', 'Max capacity'].map(label => screen.getByLabelText(label).props.value);
  press(await screen.findByRole('checkbox', {name: '500 more than'}));
  expect(getBounds()).toEqual(['500', '']);
  press(screen.getByRole('checkbox', {name: '9 ~ 16'}));
  expect(getBounds()).toEqual(['9', '16']);
  // The user may type a decimal comma. It stays as typed in the label, "9 ~ 12,5 kWp", but the
  // search receives '12.5'.
  fireEvent.changeText(screen.getByLabelText('Max capacity'), '12,5');
  press(getButton('OK'));
  expect(await screen.findByRole('button', {name: 'Clear: 9 ~ 12,5 kWp'})).toBeTruthy();
  const conditions = {minInstalledCapacity: '9', maxInstalledCapacity: '12.5'};
  await waitFor(() => expect(getSearch()).toMatchObject(conditions));
});
