/*
 * Dispatches lists of actions to a store built from the real slice reducers and checks the state
 * that results. The tests share no store: `run` creates a new one for each call and returns the
 * state before and after the actions. The first table covers updates of one or more slices, the
 * second one actions that leave the state alone, and the tests after them cover the resets. The
 * last test drives its store directly, because the language and the date have to change between
 * the creation of the store and the reset.
 */
import {combineReducers, legacy_createStore as createStore, type Store} from 'redux';
import {changeLanguage} from '@/foundation/i18n/i18n';
import {rootReducer, type RootState} from './rootReducer';

// Jest moves this call above the imports, so the modules imported there already get the replaced
// catalogue. Everything but the table loader stays real.
jest.mock('@/catalogue', () => ({
  ...jest.requireActual('@/catalogue'),
  // German has just the two texts that the last test expects after the reset. Other languages get
  // no table at all.
  loadTables: async (code: string) =>
    code === 'de' ? [{reducer_plantDetail_364_1_0: 'Erzeugung', reducer_monitorList_360_1_4: 'Alle'}] : [],
}));

type Dispatched = [type: string, payload?: unknown];
/**
 * The keys of `expected` are checked against the slices, so a misspelled slice name does not
 * compile. The fields within a slice are not checked by the compiler.
 */
type Case = [behaviour: string, dispatched: Dispatched[], expected: {[Slice in keyof RootState]?: object}];

/**
 * Both records have to match what the slice works with: `personal` is expected after an update
 * without a value, so it must equal the default that the slice sets by itself.
 */
const business = {type: 2, key: 'B', title: 'account_type_2', icon: ''};
const personal = {type: 1, key: 'C', title: 'account_type_1', icon: ''};

/**
 * `combineReducers` calls each slice with an undefined state first, so the store starts with the
 * initial state of every slice.
 */
const createSlices = (): Store<RootState> => createStore(combineReducers(rootReducer));

/**
 * An entry without a payload, such as `['saveAccountType']`, is dispatched with an undefined
 * payload.
 */
function run(dispatched: Dispatched[]) {
  const store = createSlices();
  const before = store.getState();
  // Updates of the plant detail carry the ID of their plant beside the payload, so every action
  // gets the ID 1. The cases that send such updates open plant 1 first.
  for (const [type, payload] of dispatched) store.dispatch({type, payload, plantId: 1});
  return {before, after: store.getState()};
}

// Each row becomes a test of its own, named by its first element. The order of the actions
// matters: the earlier ones usually set a value that the last one has to replace, keep or remove.
test.each<Case>([
  [
    'an IP address without a value for `local` removes that of the previous address',
    [
      ['UPDATED_LOCATION_IP', {ip: '192.0.2.1', local: 2}],
      ['UPDATED_LOCATION_IP', {ip: '192.0.2.2'}],
    ],
    {start: {ip: '192.0.2.2', local: undefined}},
  ],
  [
    'a list that is updated with null becomes an empty list',
    [
      ['saveCountryList', null],
      ['saveUserRoles', null],
    ],
    {start: {countryList: []}, role: {userRoleList: []}},
  ],
  [
    'the flashlight is off after an update without a value',
    [
      ['UPDATE_FLASH_LIGHT_STATE', {isFlashLightOn: true}],
      ['UPDATE_FLASH_LIGHT_STATE', {}],
    ],
    {common: {isFlashLightOn: false}},
  ],
  [
    'the result of a generic request for common data is written to the `common` slice',
    [['UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST', {timezoneList: [{code: 'PRC'}]}]],
    {common: {timezoneList: [{code: 'PRC'}], currencyList: []}},
  ],
  [
    'the loading state of one page does not change that of other pages',
    [['refresh/PLANT_ADDUPDATE_UI_STATUS', 'Loading']],
    {uiModule: {refreshStatus: {'refresh/PLANT_ADD': 'Loading', 'refresh/PLANT_EDIT': 'Idle'}}},
  ],
  [
    'the account type is set in both the `mine` and the `permissionInfo` slice',
    [['saveAccountType', business]],
    {mine: {accountType: business, isBusiness: true}, permissionInfo: {isBusiness: true}},
  ],
  [
    'an update of the account type without a value sets the personal type',
    [['saveAccountType', business], ['saveAccountType']],
    {mine: {accountType: personal, isBusiness: false}, permissionInfo: {isBusiness: false}},
  ],
  [
    'removing the role also removes its permissions and all role lists, but keeps the account type',
    [
      ['saveAccountType', business],
      ['savePermissionInfo', {role: {id: 1}, codeList: [{code: 'A', isOn: 1}], dataScopeList: [{scope: 4}]}],
      ['saveInnerRoles', [{id: 1}]],
      ['clearPermissionRoleInfo'],
    ],
    {
      permissionInfo: {accountType: business, isBusiness: false, role: {}, codeList: [], dataScopeList: []},
      role: {innerRoleList: []},
    },
  ],
  [
    'the business types of an organisation are split at the comma',
    [['saveViewPermissionInfo', {businessType: '1,3'}]],
    {permissionInfo: {viewPermissionList: ['1', '3']}},
  ],
  [
    'an empty text of business types becomes an empty list, not a list with an empty text',
    [
      ['saveViewPermissionInfo', {businessType: '1'}],
      ['saveViewPermissionInfo', {businessType: ''}],
    ],
    {permissionInfo: {viewPermissionList: []}},
  ],
  [
    'the preferred temperature unit is set, also if the service sends its key as text',
    [['savePreferenceInfo', {id: 7, tempUnit: '2'}]],
    {mine: {tempUnit: {value: 'F'}, preferenceInfo: {id: 7, tempUnit: '2'}}},
  ],
  [
    'the temperature unit becomes Celsius if the preferences contain none',
    [
      ['savePreferenceInfo', {tempUnit: 2}],
      ['savePreferenceInfo', {id: 7}],
    ],
    {mine: {tempUnit: {value: 'C'}}},
  ],
  [
    'the list of organisations is read from the field `orgList` of the payload',
    [['saveOrgList', {orgList: [{org: {id: 1}}]}]],
    {mine: {orgList: [{org: {id: 1}}]}},
  ],
  [
    'the numbers of plants by status are set in the status tabs and in the status of the filter',
    [
      ['savePlantListStatus', {key: 'alert', title: 'Alarm', count: 0, isImportant: true}],
      [
        'savePlantListStatusCount',
        {all: 12, normal: 7, building: 1, allOffline: 2, partlyOffline: 1, noAlert: 9, alert: 3},
      ],
    ],
    {
      monitorList: {
        plantStatusCountList: [12, 7, 1, 2, 1, 9, 3].map(count => expect.objectContaining({count})),
        plantFilterResult: {status: {key: 'alert', title: 'Alarm', count: 3}},
      },
    },
  ],
  [
    'a further page of plants is added to the list, and following a plant does not change the other plants',
    [
      ['savePlantList', [{id: 1, following: false}]],
      ['appendPlantList', [{id: 2, following: false}]],
      ['savePlantListFollowStatus', {id: 2, following: true}],
    ],
    {
      monitorList: {
        plantList: [
          {id: 1, following: false},
          {id: 2, following: true},
        ],
      },
    },
  ],
  [
    'an update of the plant filter without a status keeps the selected status',
    [['savePlantListFilterResult', {from: 'myOrg'}]],
    {monitorList: {plantFilterResult: {from: 'myOrg', status: {key: 'all'}}}},
  ],
  [
    'chart data is also stored as `originData`, unless the update has its own `originData`',
    [
      ['openPlantDetail', 1],
      ['plantDetailCharts', {data: [1]}],
      ['plantDetailCharts', {data: [2], originData: [3]}],
      ['plantDetailCharts', {data: [4]}],
    ],
    {plantDetail: {chart: {data: [4], originData: [4], type: 'day'}}},
  ],
  [
    'selecting the total period of the analysis changes none of the selected dates',
    [
      ['openPlantDetail', 1],
      ['changePowerAnalysisDate', {periodType: 2, date: new Date(0)}],
      ['changePowerAnalysisDate', {periodType: 4, date: new Date(1)}],
    ],
    {
      plantDetail: {
        analysisPeriodType: 4,
        analysisDayDate: null,
        analysisMonthDate: new Date(0),
        analysisYearDate: null,
      },
    },
  ],
  [
    'a device can be renamed before its data is loaded',
    [['UPDATE_DEVICE_NAME', {deviceName: 'Roof'}]],
    {deviceModule: {deviceDetail: {deviceName: 'Roof'}}},
  ],
])('%s', (_behaviour, dispatched, expected) => {
  // Fields that a case does not list are ignored, but lists must agree in length and order. For
  // example, the seven status tabs must have the counts 12, 7, 1, 2, 1, 9 and 3 in this order.
  expect(run(dispatched).after).toMatchObject(expected);
});

// `toString` is a name that every plain object inherits, so looking up a handler by action type
// must not find the inherited function.
test.each<Dispatched>([
  ['savePlantId', {plantId: 1}],
  ['UPDATE_REDUCER/PLANT_DETAIL/PLANT_ADD', {id: 1}],
  ['toString', {}],
])('the state object stays the same after the action "%s", which no slice handles', (type, payload) => {
  const {before, after} = run([[type, payload]]);
  // `toBe` compares the identity. `combineReducers` returns the previous object only if every
  // slice returned its previous state, so a single slice that copies its state for an unknown
  // action fails here.
  expect(after).toBe(before);
});

test('signing out resets the data of the account and its plants, but keeps the settings of the phone', () => {
  const columns = [{title: 'Power', key: 'generation_power', value: 'generationPower'}];
  // Data is written to each slice first, so that a value which is kept can be told from one which
  // is reset. The region gets two updates because the reset treats its two fields differently.
  const {before, after} = run([
    ['saveUserInfo', {id: 1}],
    ['savePlantListSortOrder', {plantSortBy: 'created_date', plantSortOrder: 'DESC'}],
    ['savePlantParamList', {plantShownParamList: columns}],
    ['openPlantDetail', 1],
    ['EFFECT/UPDATE_OVERVIEW_DATA', {plantStatusBriefing: {total: 1}}],
    ['UPDATE_DEVICE', {deviceDetail: {deviceSn: '1'}}],
    ['UPDATE_REGION', {region: {id: 44}}],
    ['UPDATE_REGION_LIST', [{id: 45}]],
    ['UPDATE_COMMON', {language: 'de'}],
    ['UPDATE_DATA_CENTER', {key: 'FOREIGN_1'}],
    ['UPDATE_ALERT', {ruleIdList: [1]}],
    ['resetDataAfterLogin'],
  ]);

  expect(after.mine).toEqual(before.mine);
  expect(after.deviceModule).toEqual(before.deviceModule);
  // The whole of `home` could differ from `before` even after a correct reset, because its initial
  // state contains the current time. Therefore single fields are checked.
  expect(after.plantDetail.plantId).toBeNull();
  expect(after.home.plantStatusBriefing).toBeUndefined();
  // This slice is reset in part: the sort order returns to the name, while the selected columns
  // stay.
  expect(after.monitorList).toMatchObject({plantSortBy: 'name', plantShownParamList: columns});
  expect(after.region).toMatchObject({region: {id: 44}, regionList: []});
  expect(after.common.language).toBe('de');
  expect(after.dataCenter.key).toBe('FOREIGN_1');
  expect(after.alert.ruleIdList).toEqual([1]);
});

test('a reset of the device detail data keeps the data of the device home page', () => {
  // These are all the fields that the reset copies in `deviceModule`. A field added to that list
  // belongs here too.
  const home = {
    deviceHome: {deviceSn: '1'},
    deviceHomeDayRecord: {a: 1},
    displayDeviceHomeDayRecord: {a: 2},
    homeParameterSelectedList: ['power'],
    homeChartDate: new Date(0),
    homeDayParameters: ['power', 'soc'],
    homeDeviceCode: {supportControl: true},
    homeGatewayConfigInfo: {model: 'A'},
  };
  const {after} = run([
    ['UPDATE_DEVICE', {...home, deviceDetail: {deviceSn: '2'}, chartDate: new Date(1), isDayLoading: true}],
    ['RESET_DEVICE_DATA_NOT_HOME'],
  ]);
  // `toEqual` also fails if one of the three detail fields from the update still has a value.
  expect(after.deviceModule).toEqual(home);
});

// Restores the real clock even if an expectation of the test with the fake one fails.
afterEach(() => jest.useRealTimers());

test('the state after a reset has texts in the current language, and the current date', async () => {
  // The two functions stay real so that asynchronous work relying on them can finish during `await
  // changeLanguage`. Months count from 0, so the clock starts at 31 January.
  jest.useFakeTimers({now: new Date(2024, 0, 31), doNotFake: ['nextTick', 'setImmediate']});
  // The store must exist before the language and the date change. Otherwise its first state would
  // already contain the expected values, and the reset would prove nothing.
  const store = createSlices();
  await changeLanguage('de');
  // One day later is 1 February, so both the day and the month differ from those at the creation
  // of the store.
  jest.setSystemTime(new Date(2024, 1, 1));
  store.dispatch({type: 'resetDataAfterLogin'});
  const {plantDetail, monitorList, home} = store.getState();

  expect(plantDetail.realTimePowerView.powerLab).toBe('Erzeugung');
  expect(monitorList.plantStatusCountList[0]!.title).toBe('Alle');
  // The state counts months from 1: `getMonth()` returns 1 for February, which is stored as 2.
  expect(plantDetail.chart.periodDay).toMatchObject({year: 2024, month: 2, day: 1});
  expect(home.chart.month).toBe(2);
});
