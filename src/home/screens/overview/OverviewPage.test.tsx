/*
 * Mounts the overview and the plant list as neighbouring tabs, with the real effects and mocked
 * service responses, and follows the figures from the response to the text on the screen. Each
 * test starts with its own store and navigator from openOverview. The texts are compared as one
 * run, so a figure beside the wrong title fails the test. The clock is fake, which fixes the
 * requested month and lets the spinner's timer run without real waiting.
 */
import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {RefreshControl} from 'react-native';
import {State} from 'react-native-gesture-handler';
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils';
import {Provider} from 'react-redux';
import {AccountType} from '@/foundation/enums/accountType';
import {overviewCardEffects} from '@/home/effects/overviewCardEffects';
import {overviewEffects} from '@/home/effects/overviewEffects';
import {plantListEffects} from '@/home/effects/plantListEffects';
import {MonitorListPage} from '@/home/screens/MonitorListPage';
import {UPDATE_ACCOUNT_TYPE, UPDATE_PERMISSION_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {OverviewPage} from './OverviewPage';

// Months count from 0, so this is 20 May 2024. The page then asks for month=5, which must match an
// address in the mocked responses.
jest.useFakeTimers({now: new Date(2024, 4, 20)});

const Tabs = createBottomTabNavigator();

/** Opens the overview of an organisation, with the plant list as the next tab. */
function openOverview() {
  // Figures are given both as numbers and as strings, such as 12.5 and '345', and the page has to
  // show both kinds.
  const responses: Record<string, unknown> = {
    'panel/checked': [14, 15, 16].map(panelId => ({panelId, sort: panelId, isChecked: 1})),
    'status/counting': {
      total: 54,
      communicationNormal: 41,
      communicationAllOffline: 6,
      communicationPartialOffline: 5,
      communicationNoDevice: 2,
      alertAlerting: 3,
      alertNormal: 51,
    },
    'generation/summary': {
      generationDay: 12.5,
      generationMonth: '345',
      generationYear: 6789,
      generationTotal: 12_345_678,
    },
    'stats/month?year=2024&month=5': {
      items: [{year: 2024, month: 5, day: 1, generationValue: '18.5'}],
      generationTotal: 321,
    },
    'stats/month?year=2024&month=4': {
      items: [{year: 2024, month: 4, day: 1, generationValue: 21}],
      generationTotal: 432,
    },
    'stats/year?year=2024': {items: [{year: 2024, month: 1, generationValue: 765}], generationTotal: 5432},
    '/v2/search': {total: 0, data: []},
  };
  const requests = mockResponses(responses);
  // The plant list effects are needed as well, because the tests of the counts follow the press
  // into the other tab and inspect its search request.
  const store = createTestStore(overviewEffects, overviewCardEffects, plantListEffects);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  store.dispatch({type: UPDATE_PERMISSION_INFO, payload: {codeList: [{code: 'A/B/A1', isOn: 2}]}});
  // The tab must be called "Monitor", since the overview navigates to the plant list by that name.
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Tabs.Navigator screenOptions={{headerShown: false}}>
          <Tabs.Screen name="Overview" component={OverviewPage as never} />
          <Tabs.Screen name="Monitor" component={MonitorListPage as never} />
        </Tabs.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // The responses are returned so that a test can replace one of them after the first load.
  return {requests, responses};
}

/** Waits until the page contains these texts one after another. */
const findTexts = (...texts: string[]) =>
  waitFor(() => expect(screen.root).toHaveTextContent(texts.join(''), {exact: false}));

/** Opens the tooltip of the chart's first bar. */
async function tapFirstBar() {
  // Nothing is laid out in the test environment, so the chart has to be given a size before a tap
  // can be matched to a bar.
  fireEvent(screen.getByRole('img'), 'layout', {nativeEvent: {layout: {width: 300, height: 200}}});
  // The tap goes through these states in order, as a real one does. With x at 0 it lands at the
  // left edge, on the first bar.
  const states = [State.BEGAN, State.ACTIVE, State.END];
  await act(async () =>
    fireGestureHandler(
      getByGestureTestId('tap'),
      states.map(state => ({state, x: 0})),
    ),
  );
}

test('the overview shows each figure from the service beside its title', async () => {
  openOverview();
  // The texts are joined without separators, so the page must contain "Total number of power
  // plants54There is an alarm3" and so on, in this order.
  await findTexts(
    ...['Total number of power plants', '54', 'There is an alarm', '3', 'All devices offline', '6'],
    ...['Some devices offline', '5', 'Power plant in access', '2'],
  );
  // The service sends kWh, and large values move to a bigger unit with two decimals: 6789 becomes
  // 6.79 MWh and 12,345,678 becomes 12.35 GWh.
  await findTexts(
    ...['Daily production', '12.5 kWh', 'Monthly production', '345 kWh'],
    ...['Yearly production', '6.79 MWh', 'Total production', '12.35 GWh'],
  );
});

test('the overview shows the production history of the selected month or year', async () => {
  openOverview();
  await findTexts('Monthly production: ', '321 kWh');
  await tapFirstBar();
  await findTexts('2024-05-01', 'Daily production 18.5kWh');

  // One step back from May requests month=4, whose total of 432 differs from May's 321, so an
  // outdated chart cannot pass.
  fireEvent.press(screen.getByRole('button', {name: 'Previous'}));
  await findTexts('Monthly production: ', '432 kWh');
  await tapFirstBar();
  await findTexts('2024-04-01', 'Daily production 21kWh');

  fireEvent.press(screen.getByRole('tab', {name: 'Year'}));
  // Until the response arrives, the old total keeps its title.
  expect(screen.root).toHaveTextContent('Monthly production: 432 kWh', {exact: false});
  // The total of 5432 kWh is shown as 5.43 MWh. The bars now stand for months, so the tooltip's
  // date has no day.
  await findTexts('Yearly production: ', '5.43 MWh');
  await tapFirstBar();
  await findTexts('2024-01', 'Monthly production 765kWh');
});

// Each row holds the title to press, the conditions that it adds to the search, and the filter
// button expected in the plant list. The total adds no condition.
test.each([
  ['Total number of power plants', {}, 'All(54)'],
  ['There is an alarm', {warningStatus: 'ALERTING'}, 'There is an alarm(3)'],
  ['All devices offline', {networkStatus: 'ALL_OFFLINE'}, 'All devices offline(6)'],
  ['Some devices offline', {networkStatus: 'PARTIAL_OFFLINE'}, 'Some devices offline(5)'],
  ['Power plant in access', {networkStatus: 'NO_DEVICE'}, 'Accessing(2)'],
])('a press on the count "%s" lists the plants that it counts', async (title, conditions, status) => {
  const {requests} = openOverview();
  await findTexts(title);
  fireEvent.press(screen.getByText(title));
  // The search response contains no plants, so the number in the button has to come from the
  // counts of the overview.
  expect(await screen.findByRole('button', {name: status})).toBeTruthy();
  // The bodies are sent as JSON text. Only the part with the filter conditions is compared.
  const getSearches = () =>
    requests
      .filter(({address}) => address.includes('/v2/search'))
      .map(({options}) => JSON.parse(String(options.body)).station);
  const search = {region: expect.anything(), powerTypeList: ['PV'], ...conditions};
  // The list must hold exactly one search. An unfiltered search before the filtered one would fail
  // here.
  await waitFor(() => expect(getSearches()).toEqual([search]));
});

test('pulling down the overview loads new figures, then hides the spinner', async () => {
  const {responses} = openOverview();
  await findTexts('Total number of power plants', '54');
  // A function, because the props have to be read again after each render.
  const refreshControl = () => screen.UNSAFE_getByType(RefreshControl).props;
  responses['status/counting'] = {total: 55};
  act(() => refreshControl().onRefresh());
  // The spinner appears at once, before the new figures have arrived.
  expect(refreshControl().refreshing).toBe(true);
  await findTexts('Total number of power plants', '55');
  // The wait advances the fake clock, which lets the timer that hides the spinner fire.
  await waitFor(() => expect(refreshControl().refreshing).toBe(false));
});
