/** Power plants, who owns them and whom they are granted to. */
import {countries} from './countries';
import type {Party} from './people';
import {findRegion, regionChain} from './regions';

/** The three records of a plant, with whatever else clients keep in them. */
export type PlantRecord = {
  station: Record<string, unknown>;
  finance: Record<string, unknown>;
  metering: Record<string, unknown>;
};

export type Plant = PlantRecord & {
  id: number;
  owner: Party;
  /** The relations through which others see it. */
  relationIds: number[];
  /** Accounts of the owning organisation that look after it. */
  memberIds: number[];
};

type Row = [
  id: number,
  name: string,
  owner: Party,
  regionId: number,
  installedCapacity: number,
  type: string,
  gridInterconnectionType: string,
  relationIds?: number[],
  memberIds?: number[],
];

const owner: Party = {kind: 'user', id: 1001};
const feld: Party = {kind: 'organisation', id: 501};
const tanaka: Party = {kind: 'organisation', id: 502};
const lago: Party = {kind: 'organisation', id: 503};

// prettier-ignore
const table: Row[] = [
  [9001, 'Marsh family home', owner, 23001, 9.6, 'HOUSE_ROOF', 'BATTERY_BACKUP', [705]],
  [9002, 'Garden workshop', owner, 23001, 3.2, 'HOUSE_ROOF', 'EXCESS'],
  [9011, 'Isarhof farm', feld, 810201, 98.5, 'COMMERCIAL_ROOF', 'EXCESS', [701, 703], [1012]],
  [9012, 'Lindenweg 4', feld, 810301, 12.4, 'HOUSE_ROOF', 'BATTERY_BACKUP', [701]],
  [9013, 'Harbour hall 7', feld, 810401, 640, 'INDUSTRIAL_ROOF', 'DISTRIBUTED_FULLY', [703], [1013]],
  [9014, 'Elbaue solar field', feld, 810801, 4800, 'GROUND', 'DISTRIBUTED_FULLY', [], [1013, 1012]],
  [9015, 'Schule am Park', feld, 810701, 74.2, 'COMMERCIAL_ROOF', 'EXCESS', [702]],
  [9021, 'Yuhang logistics park', tanaka, 44010103, 2150, 'INDUSTRIAL_ROOF', 'DISTRIBUTED_FULLY', [704]],
  [9022, 'West Lake tea house', tanaka, 44010101, 28, 'COMMERCIAL_ROOF', 'BATTERY_BACKUP'],
  [9031, 'Villa Olivi', lago, 1070202, 15.8, 'HOUSE_ROOF', 'BATTERY_BACKUP'],
];

/** The ids of the areas around a plant, as its record holds them. */
function describePlace(regionId: number) {
  const chain = regionChain(findRegion(regionId)).reverse();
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
      timezone: country?.timezone,
    },
    location: {address: '', lat: chain.at(-1)?.latitude ?? null, lng: chain.at(-1)?.longitude ?? null},
    currency: country?.currency,
  };
}

export const createPlants = (): Plant[] =>
  table.map(
    ([id, name, party, regionId, installedCapacity, type, grid, relationIds = [], memberIds = []], index) => {
      const {region, location, currency} = describePlace(regionId);
      const started = Date.UTC(2022, index, 5 + index) / 1000;
      return {
        id,
        owner: party,
        relationIds,
        memberIds,
        station: {
          name,
          type,
          gridInterconnectionType: grid,
          powerType: 'PV',
          installedCapacity,
          region,
          location,
          stationImage: '',
          nmi: '',
          installationAzimuthAngle: 180,
          installationTiltAngle: 30,
          startOperatingTime: started,
          createdDate: started,
          ownerName: '',
          ownerCompany: '',
          contactPhone: '',
        },
        finance: {currency, mergeElectricPrice: 0.08, constructionCost: Math.round(installedCapacity * 1100)},
        metering: {theoryConsumeProportion: '30'},
      };
    },
  );
