/*
 * Builds the search body and the count body from an empty filter and from a filled one, and
 * compares them as JSON. The differences between the expected bodies show which conditions each
 * request leaves out.
 */
import {initialPlantFilterResult, type PlantFilterResult} from '@/store/records/plantListDefaults';
import {buildPlantSearchBody, buildStatusCountBody} from './plantFilterBody';

const createFilter = (changes: Partial<PlantFilterResult>) => ({...initialPlantFilterResult(), ...changes});
/** Removes undefined fields, as sending the body does. */
const removeUndefined = (body: unknown) => JSON.parse(JSON.stringify(body));

/**
 * The search sends a region level that is not selected as null instead of leaving it out.
 */
const anywhere = {nationId: null, level1: null, level2: null, level3: null, level4: null, level5: null};
/**
 * The position gives the level: 49 at index 0 becomes `nationId`, and 4902 at index 1 becomes
 * `level1`.
 */
const bavaria = [
  {id: 49, name: 'Germany'},
  {id: 4902, name: 'Bavaria'},
];
/**
 * The comma in '1,5' becomes a point, and the empty maximum disappears from the body. A
 * `production` of -1 is neither 0 nor 1, so `operating` is false.
 */
const completeFilter = createFilter({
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

// `following` is the text 'true' in a search, but the boolean true in a count.
test.each([
  [
    'searches all plants if no filter is set',
    buildPlantSearchBody(createFilter({}), true),
    {station: {region: anywhere, powerTypeList: ['PV']}, externalRelationship: {}, tagIds: []},
  ],
  [
    'searches plants by all conditions of the filter',
    buildPlantSearchBody(completeFilter, true),
    {
      station: {...conditions, networkStatus: 'PARTIAL_OFFLINE'},
      externalRelationship: {},
      tagIds: [7, 3],
      following: 'true',
    },
  ],
  [
    'searches plants only by region for a personal account',
    buildPlantSearchBody(completeFilter, false),
    {station: {region: conditions.region, powerTypeList: ['PV']}, externalRelationship: {}},
  ],
  [
    'counts plants by all conditions except the selected status',
    buildStatusCountBody(completeFilter),
    {station: conditions, tagIds: [7, 3], following: true},
  ],
  [
    'counts the plants of all regions if none is selected',
    buildStatusCountBody(createFilter({})),
    {station: {region: {nationId: null}, powerTypeList: ['PV']}, tagIds: []},
  ],
])('%s', (_, body, expected) => expect(removeUndefined(body)).toEqual(expected));
