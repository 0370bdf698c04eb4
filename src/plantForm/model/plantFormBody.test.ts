import {getDefaultBusinessAreaCode} from '@/foundation/location/locality';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import {createAddPlantFormBody, createEditPlantFormBody} from './plantFormBody';
import {
  createAddPlantFormInitValueByPlantInfo,
  createEditPlantFormInitValueByPlantInfo,
  withRegion,
} from './plantFormValues';

/** As it goes over the network. */
const sent = (body: object) => JSON.parse(JSON.stringify(body));

const munich = {
  nationId: 81,
  level1: 8102,
  level2: 810201,
  level3: '',
  level4: null,
  timezone: 'Europe/Berlin',
};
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

test('who corrects a name corrects nothing else, though two of three areas have no name', () => {
  const values = {...createEditPlantFormInitValueByPlantInfo(record), name: 'New roof'};
  expect(values.region?.map(({name}) => name)).toEqual(['Germany', '--', '--']);
  expect(sent(createEditPlantFormBody(values, record))).toEqual({
    ...record,
    station: {
      ...record.station,
      name: 'New roof',
      startOperatingTime: '2023-11-14T22:13:20.000Z',
    },
  });
});

test('another region replaces the whole chain, and brings money and clocks along', () => {
  const vienna = {
    id: 30,
    level: 1,
    name: 'Austria',
    defaultCurrency: 'CHF',
    defaultTimezone: 'Europe/Vienna',
  };
  const values = withRegion(createEditPlantFormInitValueByPlantInfo(record), [vienna]);
  const {station, finance} = sent(createEditPlantFormBody(values, record));
  const region = {nationId: 30, level1: '', level2: '', level3: '', level4: '', level5: ''};
  expect(station.region).toEqual({...region, timezone: 'Europe/Vienna'});
  expect(finance.currency).toBe('CHF');
});

test('a region in the same country leaves money and clocks as they were chosen', () => {
  const values = {...createEditPlantFormInitValueByPlantInfo(record), currency: 'USD'};
  const germany = {id: '81', name: 'Germany', defaultCurrency: 'EUR', defaultTimezone: 'Europe/Berlin'};
  expect(withRegion(values, [germany])).toMatchObject({currency: 'USD', region: [germany]});
  expect(withRegion(values, [])).toMatchObject({currency: 'USD', timezone: 'Europe/Berlin', region: []});
});

test('a new plant in the default country has its id, and nothing of what was never filled in', () => {
  const values = {
    ...createAddPlantFormInitValueByPlantInfo(),
    region: [getDefaultBusinessAreaCode()],
    installedCapacity: '12,',
    startOperatingTime: 1_700_000_000,
    ownerName: '',
  };
  const {station, finance, metering} = sent(createAddPlantFormBody(values));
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
