/**
 * The plants of the demonstration data: a fixed list with special situations, and generated ones to fill long lists.
 */
import {countries} from './countries';
import {createDevices} from './devices/devices';
import type {FaultName} from './devices/incidents';
import {regionName} from './languages';
import type {UserOrOrganisation} from './people';
import {plantName} from './plantNames';
import {createPlant, type Plant} from './plants';
import {findRegion, getRegionWithParents, regions} from './regions';
import {secondsPerDay} from './sun';
import {seededRandom} from './weather';

type Row = [
  id: number,
  name: string,
  owner: UserOrOrganisation,
  regionId: number | undefined,
  installedCapacity: number,
  type: string,
  gridInterconnectionType: string,
  extras?: Partial<Pick<Plant, 'relationIds' | 'memberIds' | 'followerIds' | 'tagIds'>> & {
    situation?: Situation;
  },
];

/**
 * A special situation at a plant. A fault began this number of `days` before the start of the service. It is permanent
 * unless it has a duration in `hours`.
 */
type Situation =
  | 'no devices'
  | 'never switched on'
  | {fault: FaultName; days: number; hours?: number; everyDevice?: boolean};

const owner: UserOrOrganisation = {kind: 'user', id: 1001};
const feld: UserOrOrganisation = {kind: 'organisation', id: 501};
const tanaka: UserOrOrganisation = {kind: 'organisation', id: 502};
const lago: UserOrOrganisation = {kind: 'organisation', id: 503};

// prettier-ignore
const table: Row[] = [
  [9001, 'Marsh family home', owner, 23001, 9.6, 'HOUSE_ROOF', 'BATTERY_BACKUP', {relationIds: [705], followerIds: [1001]}],
  [9002, 'Garden workshop', owner, 23001, 3.2, 'HOUSE_ROOF', 'EXCESS', {situation: {fault: 'transformer', days: 1}}],
  [9011, 'Isarhof farm', feld, 810201, 98.5, 'COMMERCIAL_ROOF', 'EXCESS', {relationIds: [703], memberIds: [1012, 1015, 1003], tagIds: [601, 602], followerIds: [1002]}],
  [9012, 'Lindenweg 4', feld, 810301, 12.4, 'HOUSE_ROOF', 'BATTERY_BACKUP', {relationIds: [701], tagIds: [601]}],
  [9013, 'Harbour hall 7', feld, 810401, 640, 'INDUSTRIAL_ROOF', 'DISTRIBUTED_FULLY', {relationIds: [703], memberIds: [1013], tagIds: [603]}],
  // All 45 inverters have a warning.
  [9014, 'Elbaue solar field', feld, 810801, 4900, 'GROUND', 'DISTRIBUTED_FULLY', {relationIds: [703], memberIds: [1013, 1012, 1003], tagIds: [601, 602, 603, 604, 605], followerIds: [1002], situation: {fault: 'fan', days: 9, everyDevice: true}}],
  [9015, 'Schule am Park', feld, 810701, 74.2, 'COMMERCIAL_ROOF', 'EXCESS', {relationIds: [702], memberIds: [1015], situation: {fault: 'shortSilence', days: 1, hours: 2}}],
  [9016, 'Ferienhaus Seeblick', feld, 810202, 7.8, 'HOUSE_ROOF', 'EXCESS', {situation: {fault: 'silence', days: 12}}],
  [9017, 'Brauerei am Markt', feld, 810102, 2200, 'INDUSTRIAL_ROOF', 'EXCESS', {relationIds: [703], memberIds: [1003], tagIds: [604], situation: {fault: 'silence', days: 1}}],
  [9018, 'Neubau Kastanienallee', feld, 810501, 22, 'HOUSE_ROOF', 'BATTERY_BACKUP', {situation: 'no devices'}],
  [9019, 'Werkstatt Falkenhof', feld, 810602, 48, 'COMMERCIAL_ROOF', 'EXCESS', {situation: 'never switched on'}],
  [9020, 'Bergstation', feld, undefined, 5.4, 'HOUSE_ROOF', 'DISTRIBUTED_FULLY'],
  [9023, 'Solar roofs of the Sonnenberg North housing cooperative no 3', feld, 810101, 310, 'COMMERCIAL_ROOF', 'DISTRIBUTED_FULLY', {situation: {fault: 'insulation', days: 3}}],
  [9021, 'Yuhang logistics park', tanaka, 44010103, 2150, 'INDUSTRIAL_ROOF', 'DISTRIBUTED_FULLY', {relationIds: [704]}],
  [9022, 'West Lake tea house', tanaka, 44010101, 28, 'COMMERCIAL_ROOF', 'BATTERY_BACKUP'],
  [9031, 'Villa Olivi', lago, 1070202, 15.8, 'HOUSE_ROOF', 'BATTERY_BACKUP'],
  // A plant has only one incident at a time. This one keeps the four inverters online, which self-checks need.
  [9032, 'Cantina Monteclaro', lago, 1070202, 102, 'COMMERCIAL_ROOF', 'EXCESS', {situation: {fault: 'transformer', days: 2}}],
];

/** Returns the region, location and currency for a plant's records. */
function describeLocation(regionId: number | undefined) {
  const chain = getRegionWithParents(findRegion(regionId)).reverse();
  const country = countries.find(({code}) => code === chain[0]?.country);
  const level = (index: number) => chain[index]?.id ?? '';
  return {
    region: {
      nationId: level(0),
      level1: level(1),
      level2: level(2),
      level3: level(3),
      level4: '',
      level5: '',
      timezone: country?.timezone ?? '',
    },
    location: {
      // A city that is also a state, such as Berlin, appears only once.
      address: [...new Set(chain.slice(1).map(({name}) => name))].reverse().join(', '),
      lat: chain.at(-1)?.latitude ?? null,
      lng: chain.at(-1)?.longitude ?? null,
    },
    currency: country?.currency ?? 'EUR',
  };
}

/** Creates a plant with its records and suitable devices. */
function buildPlant(
  [id, name, party, regionId, capacity, type, grid, extras = {}]: Row,
  since: number,
  now: number,
) {
  const {region, location, currency} = describeLocation(regionId);
  const {situation, ...given} = extras;
  const devices = situation === 'no devices' ? [] : createDevices({id, capacity, grid, since});
  const last = devices.findLast(({kind}) => kind === 'INVERTER');
  if (situation === 'never switched on' && last) last.since = undefined;
  const incident = typeof situation === 'object' ? situation : undefined;
  const begin = (Math.floor(now / secondsPerDay) - (incident?.days ?? 0)) * secondsPerDay + 9 * 3600;

  return createPlant({
    id,
    owner: party,
    ...given,
    devices,
    scriptedIncident: incident && {
      fault: incident.fault,
      everyDevice: incident.everyDevice,
      since: begin,
      until: incident.hours && begin + incident.hours * 3600,
    },
    station: {
      name,
      type,
      gridInterconnectionType: grid,
      powerType: 'PV',
      installedCapacity: capacity,
      region,
      location,
      stationImage: '',
      nmi: '',
      installationAzimuthAngle: 180,
      installationTiltAngle: 30,
      startOperatingTime: since,
      createdDate: since,
      ownerName: '',
      ownerCompany: '',
      // Phone numbers in this range are reserved for fiction.
      contactPhone: `03023125${String(id % 1000).padStart(3, '0')}`,
    },
    finance: {currency, mergeElectricPrice: 0.08, constructionCost: Math.round(capacity * 1100)},
    metering: {theoryConsumeProportion: '30'},
  });
}

/** The types of generated plants, with the range of their capacity in kWp and their share of all plants. */
const plantTypes = [
  {
    type: 'HOUSE_ROOF',
    smallest: 4,
    largest: 18,
    share: 0.6,
    grids: ['EXCESS', 'BATTERY_BACKUP', 'BATTERY_BACKUP'],
  },
  {
    type: 'COMMERCIAL_ROOF',
    smallest: 20,
    largest: 160,
    share: 0.24,
    grids: ['EXCESS', 'EXCESS', 'BATTERY_BACKUP'],
  },
  {type: 'INDUSTRIAL_ROOF', smallest: 180, largest: 900, share: 0.11, grids: ['EXCESS', 'DISTRIBUTED_FULLY']},
  {type: 'GROUND', smallest: 700, largest: 2500, share: 0.05, grids: ['DISTRIBUTED_FULLY']},
];

const regionsOfGeneratedPlants = regions.filter(
  ({country, level, totalLevel}) => ['DE', 'AT', 'CH', 'NL'].includes(country) && level === totalLevel,
);

/** Returns the data of a generated plant, which belongs to Feld Solar. */
function generateRow(id: number): Row {
  let draw = seededRandom(`type ${id}`);
  const found = plantTypes.find(({share}) => (draw -= share) < 0) ?? plantTypes[0];
  const {type, smallest, largest, grids} = found as (typeof plantTypes)[number];
  const region = regionsOfGeneratedPlants[id % regionsOfGeneratedPlants.length];
  const size = smallest * (largest / smallest) ** seededRandom(`size ${id}`);
  const capacity = Math.round(size * 10) / 10;
  const grid = grids[id % grids.length] ?? 'EXCESS';
  const tagIds = id % 4 === 0 ? [601 + (id % 5)] : [];
  const name = plantName(id, type, region ? regionName('en', region) : '');
  return [id, name, feld, region?.id, capacity, type, grid, {tagIds}];
}

const firstGeneratedId = 9101;

/** Creates `count` plants of Feld Solar, the large installer, and those of the other owners. */
export function createPlants(count: number, now: number): Plant[] {
  const missing = count - table.filter(([, , party]) => party === feld).length;
  const generatedRows = Array.from({length: Math.max(0, missing)}, (_, index) =>
    generateRow(firstGeneratedId + index),
  );
  const oldest = Date.UTC(2020, 2) / 1000;
  return [
    ...table.map((row, index) => buildPlant(row, Date.UTC(2022, index, 5 + index) / 1000, now)),
    ...generatedRows.map(row => {
      // All plants are at least 20 days old.
      const age = seededRandom(`age ${row[0]}`) * (now - oldest - 20 * secondsPerDay);
      return buildPlant(row, Math.floor((oldest + age) / secondsPerDay) * secondsPerDay, now);
    }),
  ];
}
