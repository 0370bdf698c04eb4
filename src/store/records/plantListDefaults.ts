/** The tabs of the monitor page, and the initial filter, status tabs and columns of the plant list. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import type {AreaInfo} from '@/foundation/location/areaInfo';

export const MonitorTab = {
  PLANT: {title: 'reducer_monitorList_360_1_0', tag: 'plant'},
  DEVICE: {title: 'reducer_monitorList_360_1_1', tag: 'device'},
} as const;

export type PlantStatusKey =
  'all' | 'normal' | 'building' | 'allOffline' | 'partlyOffline' | 'noAlert' | 'alert';

export type PlantStatusCount = {
  title: string;
  key: PlantStatusKey;
  /** The number of plants with this status that match the filter. Null until it is loaded. */
  count: number | null;
  isImportant: boolean;
};

export type PlantFilterResult = {
  /** Contains only `key` if another page has opened the list with this status. */
  status: Partial<PlantStatusCount>;
  from: 'all' | 'myOrg' | 'otherOrg';
  /** The limits in kWp, as entered by the user. An empty text means no limit. */
  capacity: {min: string; max: string};
  isFollowed: boolean;
  /** 1 for plants in operation, -1 for those that are not, 0 for both. */
  production: number;
  type: string;
  gridType: string;
  tagSet: Set<string | number>;
  /** The selected region after the larger ones that contain it, so that the country is first. */
  regionList: Pick<AreaInfo, 'id' | 'name'>[];
};

/** A column of the plant list. `value` is the name of the field in `PlantListRow` that it shows. */
export type PlantListParameter = {
  title: string;
  key: string;
  value: string;
  isSelected?: boolean;
  illustration?: string;
};

export const initialPlantFilterResult = (): PlantFilterResult => ({
  status: {title: i18nt('reducer_monitorList_360_1_2'), key: 'all', count: null, isImportant: true},
  from: 'all',
  capacity: {min: '', max: ''},
  isFollowed: false,
  production: 0,
  type: '',
  gridType: '',
  tagSet: new Set(),
  regionList: [],
});

const statusTabs: [key: PlantStatusKey, title: MessageKey, isImportant: boolean][] = [
  ['all', 'reducer_monitorList_360_1_4', true],
  ['normal', 'reducer_monitorList_360_1_10', false],
  ['building', 'reducer_monitorList_360_1_5', true],
  ['allOffline', 'reducer_monitorList_360_1_6', true],
  ['partlyOffline', 'reducer_monitorList_360_1_7', true],
  ['noAlert', 'reducer_monitorList_360_1_9', false],
  ['alert', 'reducer_monitorList_360_1_8', true],
];

export const createInitialStatusCounts = (): PlantStatusCount[] =>
  statusTabs.map(([key, title, isImportant]) => ({title: i18nt(title), key, count: null, isImportant}));

/** Joins the definition, the formula and an example of a value to one text. */
const joinLines = (...lines: MessageKey[]) => lines.map(i18nt).join('\n');

export const createInitialPlantColumns = (): PlantListParameter[] => [
  {title: i18nt('app_only_plant1'), key: 'generation_power', value: 'generationPower', isSelected: true},
  {title: i18nt('app_only_plant2'), key: 'generation_value', value: 'generationValue', isSelected: true},
  {title: i18nt('app_only_plant7'), key: 'installed_capacity', value: 'installedCapacity', isSelected: true},
  {
    title: i18nt('app_only_plant3'),
    key: 'generation_capacity',
    value: 'generationCapacity',
    isSelected: false,
    illustration: joinLines(
      'reducer_monitorList_360_1_19',
      'reducer_monitorList_360_1_19_1',
      'reducer_monitorList_360_1_19_2',
    ),
  },
  {
    title: i18nt('app_only_plant4'),
    key: 'full_power_hours_day',
    value: 'fullPowerHoursDay',
    isSelected: false,
    illustration: joinLines(
      'reducer_monitorList_360_1_21',
      'reducer_monitorList_360_1_21_1',
      'reducer_monitorList_360_1_21_2',
    ),
  },
  {
    title: i18nt('app_only_plant5'),
    key: 'generation_month',
    value: 'generationValueMonth',
    isSelected: false,
  },
  {
    title: i18nt('app_only_plant6'),
    key: 'generation_upload_total_offset',
    value: 'generationUploadTotalOffset',
    isSelected: false,
  },
  {
    title: i18nt('reducer_monitorList_360_1_29'),
    key: 'created_date',
    value: 'createdDate',
    isSelected: false,
  },
];
