/*
 * Runs the plant effects in a test store with mocked responses, and checks the weather requests
 * that follow from opening a plant. The region in the plant's details supplies the IDs for these
 * requests. One test follows a forecast to the rendered page, the other compares the addresses
 * requested for the charts.
 */
import {render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {AccountType} from '@/foundation/enums/accountType';
import {PeriodType} from '@/foundation/enums/periodType';
import {publishStore} from '@/foundation/holders/globalStore';
import {changeLanguage} from '@/foundation/i18n/i18n';
import {plantEffects} from '@/plant/effects/plantEffects';
import {WeatherPage} from '@/plant/screens/weather/WeatherPage';
import {REQUEST_PLANT_CHART_DATA, REQUEST_PLANT_DETAIL_DATA, UPDATE_ACCOUNT_TYPE} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';

/**
 * The three region IDs differ, so a mix-up of nation and levels would show in the addresses below.
 */
const plant = {
  name: 'Hillside',
  gridInterconnectionType: 'EXCESS',
  region: {nationId: 81, level1: 5, level2: 9, timezone: 'Europe/Berlin'},
};

/** Opens the plant in an organisation view, in which the charts include the weather. */
function openPlant(responses: object) {
  const store = createTestStore(plantEffects);
  publishStore(store);
  store.dispatch({type: UPDATE_ACCOUNT_TYPE, payload: AccountType.BUSINESS_MEMBER});
  // The responses have to be in place before the plant is requested, because that dispatch sets
  // off the requests.
  const requests = mockResponses({'/station/7?': plant, ...responses});
  store.dispatch({type: REQUEST_PLANT_DETAIL_DATA, payload: {plantId: 7}});
  return {store, requests};
}

test('the weather page shows the forecast for the region of the plant in the language of the application', async () => {
  // The application calls Swedish `sv`, but the weather request is expected to carry `lan=sw`.
  await changeLanguage('sv');
  const {store} = openPlant({
    '/searchForecast?regionNationId=81&regionLevel1=5&regionLevel2=9&lan=sw': {
      weatherList: [],
      regionNationName: 'Tyskland',
      regionLevel2Name: 'München',
    },
  });
  render(
    <Provider store={store}>
      <WeatherPage navigation={{} as never} route={{} as never} />
    </Provider>,
  );
  expect(await screen.findByText('München')).toBeTruthy();
});

test('the charts of a plant request the weather of the selected day or month', async () => {
  const {store, requests} = openPlant({});
  // Keeps what follows `/weather/record/`, such as `day?year=2024`. Other addresses have no second
  // part, and the empty list makes `flatMap` drop them.
  const sent = () => requests.flatMap(({address}) => address.split('/weather/record/')[1] ?? []);
  // Opening the plant already sends one weather request. It is awaited first, so that it cannot be
  // mistaken for one from the loop.
  await waitFor(() => expect(sent()).toHaveLength(1));
  const region = 'regionNationId=81&regionLevel1=5&regionLevel2=9';
  for (const [periodType, request] of [
    [PeriodType.Day, `day?year=2024&month=02&day=03&${region}`],
    [PeriodType.Month, `month?year=2024&month=02&${region}`],
  ]) {
    // Months count from 0 in `Date`, so this is 3 February, sent as `month=02&day=03`.
    const payload = {plantId: 7, periodType, date: new Date(2024, 1, 3)};
    store.dispatch({type: REQUEST_PLANT_CHART_DATA, payload});
    await waitFor(() => expect(sent().at(-1)).toBe(request));
  }
});
