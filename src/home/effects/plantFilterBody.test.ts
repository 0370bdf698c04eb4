import {initialPlantFilterResult, type PlantFilterResult} from '@/store/records/plantListDefaults';
import {countingBodyOf, searchBodyOf} from './plantFilterBody';

const filter = (changed: Partial<PlantFilterResult>) => ({...initialPlantFilterResult(), ...changed});
/** As it travels: what is undefined stays behind. */
const sent = (body: unknown) => JSON.parse(JSON.stringify(body));

const anywhere = {nationId: null, level1: null, level2: null, level3: null, level4: null, level5: null};
const bavaria = [
  {id: 49, name: 'Germany'},
  {id: 4902, name: 'Bavaria'},
];
const everything = filter({
  status: {key: 'partlyOffline'},
  from: 'myOrg',
  capacity: {min: '1,5', max: ''},
  isFollowed: true,
  production: -1,
  type: 'GROUND',
  gridType: 'EXCESS',
  tagSet: new Set([7, 3]),
  regionList: bavaria,
});
const conditions = {
  powerTypeList: ['PV'],
  region: {...anywhere, nationId: 49, level1: 4902},
  type: 'GROUND',
  gridInterconnectionType: 'EXCESS',
  minInstalledCapacity: '1.5',
  operating: false,
  stationSource: 0,
};

test.each([
  [
    'nothing is chosen',
    searchBodyOf(filter({}), true),
    {station: {region: anywhere, powerTypeList: ['PV']}, externalRelationship: {}, tagIds: []},
  ],
  [
    'everything is',
    searchBodyOf(everything, true),
    {
      station: {...conditions, networkStatus: 'PARTIAL_OFFLINE'},
      externalRelationship: {},
      tagIds: [7, 3],
      following: 'true',
    },
  ],
  [
    'a personal account has only the region',
    searchBodyOf(everything, false),
    {station: {region: conditions.region, powerTypeList: ['PV']}, externalRelationship: {}},
  ],
  [
    'the states are counted whatever state is chosen',
    countingBodyOf(everything),
    {station: conditions, tagIds: [7, 3], following: true},
  ],
  [
    'plants of all regions are counted',
    countingBodyOf(filter({})),
    {station: {region: {nationId: null}, powerTypeList: ['PV']}, tagIds: []},
  ],
])('%s', (_, body, expected) => expect(sent(body)).toEqual(expected));
