import {combineReducers, legacy_createStore as createStore, type Store} from 'redux';
import {changeLanguage} from '@/foundation/i18n/i18n';
import {rootReducer, type RootState} from './rootReducer';

jest.mock('@/catalogue', () => ({
  ...jest.requireActual('@/catalogue'),
  loadTables: async (code: string) =>
    code === 'de' ? [{reducer_plantDetail_364_1_0: 'Erzeugung', reducer_monitorList_360_1_4: 'Alle'}] : [],
}));

type Dispatched = [type: string, payload?: unknown];
type Case = [behaviour: string, dispatched: Dispatched[], expected: {[Slice in keyof RootState]?: object}];

const business = {type: 2, key: 'B', title: 'account_type_2', icon: ''};
const personal = {type: 1, key: 'C', title: 'account_type_1', icon: ''};

const createSlices = (): Store<RootState> => createStore(combineReducers(rootReducer));

function run(dispatched: Dispatched[]) {
  const store = createSlices();
  const before = store.getState();
  for (const [type, payload] of dispatched) store.dispatch({type, payload, plantId: 1});
  return {before, after: store.getState()};
}

test.each<Case>([
  [
    'a new address without a locality makes the old locality void',
    [
      ['UPDATED_LOCATION_IP', {ip: '192.0.2.1', local: 2}],
      ['UPDATED_LOCATION_IP', {ip: '192.0.2.2'}],
    ],
    {start: {ip: '192.0.2.2', local: undefined}},
  ],
  [
    'an answer without data leaves an empty record or list, never nothing',
    [
      ['saveCountryList', null],
      ['saveUserRoles', null],
    ],
    {start: {countryList: []}, role: {userRoleList: []}},
  ],
  [
    'the torch is off unless the scanner says it is on',
    [
      ['UPDATE_FLASH_LIGHT_STATE', {isFlashLightOn: true}],
      ['UPDATE_FLASH_LIGHT_STATE', {}],
    ],
    {common: {isFlashLightOn: false}},
  ],
  [
    'common data land under the names they carry',
    [['UPDATE_REDUCER/COMMON_DATA/TIMEZONE_LIST', {timezoneList: [{code: 'PRC'}]}]],
    {common: {timezoneList: [{code: 'PRC'}], currencyList: []}},
  ],
  [
    'a page that loads leaves the other pages idle',
    [['refresh/PLANT_ADDUPDATE_UI_STATUS', 'Loading']],
    {uiModule: {refreshStatus: {'refresh/PLANT_ADD': 'Loading', 'refresh/PLANT_EDIT': 'Idle'}}},
  ],
  [
    'the account type reaches the account and its permissions',
    [['saveAccountType', business]],
    {mine: {accountType: business, isBusiness: true}, permissionInfo: {isBusiness: true}},
  ],
  [
    'an account without a type is a personal one',
    [['saveAccountType', business], ['saveAccountType']],
    {mine: {accountType: personal, isBusiness: false}, permissionInfo: {isBusiness: false}},
  ],
  [
    'a change of view forgets the role and every role list, not the account type',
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
    'the kinds of business are told apart',
    [['saveViewPermissionInfo', {businessType: '1,3'}]],
    {permissionInfo: {viewPermissionList: ['1', '3']}},
  ],
  [
    'no kind of business is an empty list, not a list with an empty text',
    [
      ['saveViewPermissionInfo', {businessType: '1'}],
      ['saveViewPermissionInfo', {businessType: ''}],
    ],
    {permissionInfo: {viewPermissionList: []}},
  ],
  [
    'the preferred temperature unit is found by its key, sent as text too',
    [['savePreferenceInfo', {id: 7, tempUnit: '2'}]],
    {mine: {tempUnit: {value: 'F'}, preferenceInfo: {id: 7, tempUnit: '2'}}},
  ],
  [
    'without a preferred unit temperatures are in Celsius',
    [
      ['savePreferenceInfo', {tempUnit: 2}],
      ['savePreferenceInfo', {id: 7}],
    ],
    {mine: {tempUnit: {value: 'C'}}},
  ],
  [
    'the list of organisations is taken out of its wrapping',
    [['saveOrgList', {orgList: [{org: {id: 1}}]}]],
    {mine: {orgList: [{org: {id: 1}}]}},
  ],
  [
    'status counts reach the tabs and the status chosen in the filter',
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
    'the next page of plants follows the first, and only the followed plant changes',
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
    'a filter without a status keeps the status',
    [['savePlantListFilterResult', {from: 'myOrg'}]],
    {monitorList: {plantFilterResult: {from: 'myOrg', status: {key: 'all'}}}},
  ],
  [
    'a chart keeps its data as the original unless it brings another',
    [
      ['openPlantDetail', 1],
      ['plantDetailCharts', {data: [1]}],
      ['plantDetailCharts', {data: [2], originData: [3]}],
      ['plantDetailCharts', {data: [4]}],
    ],
    {plantDetail: {chart: {data: [4], originData: [4], type: 'day'}}},
  ],
  [
    'a period without a date of its own changes the period alone',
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
    'a device can be renamed before its record has come',
    [['UPDATE_DEVICE_NAME', {deviceName: 'Roof'}]],
    {deviceModule: {deviceDetail: {deviceName: 'Roof'}}},
  ],
])('%s', (_behaviour, dispatched, expected) => {
  expect(run(dispatched).after).toMatchObject(expected);
});

test.each<Dispatched>([
  ['savePlantId', {plantId: 1}],
  ['UPDATE_REDUCER/PLANT_DETAIL/PLANT_ADD', {id: 1}],
  ['toString', {}],
])('nothing is notified of "%s", which no slice answers', (type, payload) => {
  const {before, after} = run([[type, payload]]);
  expect(after).toBe(before);
});

test('signing out forgets the account and its plants, not the phone', () => {
  const columns = [{title: 'Power', key: 'generation_power', value: 'generationPower'}];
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
  expect(after.plantDetail.plantId).toBeNull();
  expect(after.home.plantStatusBriefing).toBeUndefined();
  expect(after.monitorList).toMatchObject({plantSortBy: 'name', plantShownParamList: columns});
  expect(after.region).toMatchObject({region: {id: 44}, regionList: []});
  expect(after.common.language).toBe('de');
  expect(after.dataCenter.key).toBe('FOREIGN_1');
  expect(after.alert.ruleIdList).toEqual([1]);
});

test('leaving the detail page of a device keeps what its home page shows', () => {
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
  expect(after.deviceModule).toEqual(home);
});

afterEach(() => jest.useRealTimers());

test('a reset gives texts of the present language and dates of the present day', async () => {
  jest.useFakeTimers({now: new Date(2024, 0, 31), doNotFake: ['nextTick', 'setImmediate']});
  const store = createSlices();
  await changeLanguage('de');
  jest.setSystemTime(new Date(2024, 1, 1));
  store.dispatch({type: 'resetDataAfterLogin'});
  const {plantDetail, monitorList, home} = store.getState();

  expect(plantDetail.realTimePowerView.powerLab).toBe('Erzeugung');
  expect(monitorList.plantStatusCountList[0]!.title).toBe('Alle');
  expect(plantDetail.chart.periodDay).toMatchObject({year: 2024, month: 2, day: 1});
  expect(home.chart.month).toBe(2);
});
