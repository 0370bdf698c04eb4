/*
 * Follows plant data from a service record through the form values to the request body, and checks
 * what arrives at the service. A record is turned into values, one value or the region is changed,
 * and the body built from both is compared with the record. For a new plant there is no record, so
 * the body mixes the form values with fixed defaults. The comparisons run on JSON, in which a
 * property that is `undefined` does not exist.
 */
import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import {createAddPlantFormBody, createEditPlantFormBody} from './plantFormBody';
import {
  applyRegion,
  createAddPlantFormInitValueByPlantInfo,
  createEditPlantFormInitValueByPlantInfo,
} from './plantFormValues';

/** Returns the body as the service receives it: without the properties that are `undefined`. */
const toReceivedBody = (body: object) => JSON.parse(JSON.stringify(body));

/**
 * Has both kinds of empty level, an empty text and null. Neither becomes an area in the form, so
 * only the country and two levels are left.
 */
const munich = {
  nationId: 81,
  level1: 8102,
  level2: 810201,
  level3: '',
  level4: null,
  timezone: 'Europe/Berlin',
};
/**
 * Contains values that the form does not know, such as `floor`, `roof`, `dayRefund` and `method`.
 * They show whether an edit carries them over. `regionDetail` names only the country, so the names
 * of 8102 and 810201 are unknown.
 */
const record = {
  station: {
    id: 7,
    name: 'Old roof',
    type: 'WATER',
    gridInterconnectionType: 'EXCESS',
    powerType: 'PV',
    installedCapacity: '8.5',
    region: munich,
    location: {address: 'Am Feld 1', lat: 48, lng: 11, floor: 3},
    startOperatingTime: 1_700_000_000,
    createdDate: 1_600_000_000,
    nmi: '',
    roof: 'tiles',
  },
  finance: {currency: 'EUR', mergeElectricPrice: '0.08', constructionCost: null, dayRefund: 4},
  metering: {theoryConsumeProportion: '30', method: 'METER'},
  regionDetail: [
    {id: 81, level: 1, name: 'Germany', code: 'DE', defaultCurrency: 'EUR', defaultTimezone: ''},
  ],
} as PlantDetailInfo;

test('renaming a plant changes no other value, even if the names of its smaller areas are unknown', () => {
  const values = {...createEditPlantFormInitValueByPlantInfo(record), name: 'New roof'};
  expect(values.region?.map(({name}) => name)).toEqual(['Germany', '--', '--']);
  // The region is unchanged, so the body copies it from the record and `level4` stays null; a
  // rebuilt region would have empty texts there. Only the start time changes its form, from
  // 1,700,000,000 seconds to an ISO text.
  expect(toReceivedBody(createEditPlantFormBody(values, record))).toEqual({
    ...record,
    station: {
      ...record.station,
      name: 'New roof',
      startOperatingTime: '2023-11-14T22:13:20.000Z',
    },
  });
});

test('selecting another country replaces all area IDs, the currency and the time zone', () => {
  const vienna = {
    id: 30,
    level: 1,
    name: 'Austria',
    defaultCurrency: 'CHF',
    defaultTimezone: 'Europe/Vienna',
  };
  // The country IDs 81 and 30 differ, so `applyRegion` also takes over the defaults of the new
  // country. CHF differs from the EUR in the record, which proves that the currency comes from the
  // area.
  const values = applyRegion(createEditPlantFormInitValueByPlantInfo(record), [vienna]);
  const {station, finance} = toReceivedBody(createEditPlantFormBody(values, record));
  const region = {nationId: 30, level1: '', level2: '', level3: '', level4: '', level5: ''};
  expect(station.region).toEqual({...region, timezone: 'Europe/Vienna'});
  expect(finance.currency).toBe('CHF');
});

test('selecting a region in the same country, or none, keeps the currency and the time zone', () => {
  const values = {...createEditPlantFormInitValueByPlantInfo(record), currency: 'USD'};
  // The ID is a text here and a number in the record. Both count as the same country, because
  // `applyRegion` compares them as texts.
  const germany = {id: '81', name: 'Germany', defaultCurrency: 'EUR', defaultTimezone: 'Europe/Berlin'};
  expect(applyRegion(values, [germany])).toMatchObject({currency: 'USD', region: [germany]});
  expect(applyRegion(values, [])).toMatchObject({currency: 'USD', timezone: 'Europe/Berlin', region: []});
});

test('the body for a new plant contains the ID of the default country, and omits fields that were never filled in', () => {
  // The fixed start time replaces the current time from the initial values, so the expected body
  // does not depend on the clock.
  const values = {
    ...createAddPlantFormInitValueByPlantInfo(),
    region: [getDefaultBusinessAreaCode()],
    installedCapacity: '12,',
    startOperatingTime: 1_700_000_000,
    ownerName: '',
  };
  const {station, finance, metering} = toReceivedBody(createAddPlantFormBody(values));
  // `12,` becomes `12.0`. The cleared owner name stays as an empty text, whereas the plant name
  // was never set and is missing. The empty `nmi` comes from the defaults.
  expect(station).toEqual({
    nmi: '',
    powerType: 'PV',
    type: 'HOUSE_ROOF',
    gridInterconnectionType: 'DISTRIBUTED_FULLY',
    installedCapacity: '12.0',
    startOperatingTime: '2023-11-14T22:13:20.000Z',
    ownerName: '',
    location: {},
    region: {nationId: '44', level1: '', level2: '', level3: '', level4: '', level5: ''},
  });
  expect(finance).toMatchObject({financingRepaymentMethod: 'EQUAL_LOAN', dayRefund: null});
  expect(finance).not.toHaveProperty('currency');
  expect(metering).toEqual({});
});
