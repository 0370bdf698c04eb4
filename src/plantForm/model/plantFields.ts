/** The fields of the plant form: their titles, how the user fills them in, and their order. */
import type {MessageKey} from '@/catalogue';
import {checkShouldShowTheoryConsumeProportion} from '@/domain/plants/gridTypeChecks';
import {checkShouldShowNMI} from '@/domain/plants/nmi';
import {Constant} from '@/foundation/config/constant';
import {getPlantGridTypeList, getPlantTypeList, type PlantOption} from '@/foundation/enums';
import {createNumberFilter} from '@/foundation/text/numberFilters';
import type {PlantFormValues} from './plantFormValues';

type BaseField = {
  title: MessageKey | 'NMI';
  /** Shown after the title. */
  unit?: string;
  isMandatory?: boolean;
  /** An explanation, which the user opens with the question mark after the title. */
  tip?: {title: MessageKey; content: MessageKey};
};

type TextField = BaseField & {
  kind: 'input';
  placeholder: MessageKey;
  keyboard?: 'words' | 'capitals' | 'number' | 'phone';
  maxLength?: number;
  /** Corrects the text after each change, for example by removing letters from a number. */
  correctText?: (text: string) => string;
  /** The part of the unit after the currency, such as `/kWh` in `EUR/kWh`. Only amounts of money have it. */
  currencySuffix?: string;
};

export type PlantField =
  | TextField
  /** The user selects the value on another page. */
  | (BaseField & {kind: 'nextPageDone'; placeholder?: MessageKey})
  | (BaseField & {kind: 'singleChoice'; choices: readonly PlantOption[]})
  | (BaseField & {kind: 'datePicker' | 'image'});

const {TEXT_ADDR_LENGTH_MAX, TEXT_DIGITAL_LENGTH_MAX, TEXT_KWH_INCOME_LENGTH_MAX} = Constant.INPUT;

/** The form shows only the fields in `getFieldGroups`. It saves the values of the other fields unchanged. */
export const plantFields = {
  stationImage: {kind: 'image', title: 'plant_form_title_1'},
  name: {
    kind: 'input',
    title: 'plant_form_title_2',
    isMandatory: true,
    placeholder: 'please_input_plant_name',
  },
  location: {kind: 'nextPageDone', title: 'plant199', isMandatory: true, placeholder: 'manage450'},
  region: {kind: 'nextPageDone', title: 'plant_form_title_4', isMandatory: true, placeholder: 'manage450'},
  address: {
    kind: 'input',
    title: 'plant_form_title_5',
    isMandatory: true,
    placeholder: 'please_input_plant_address',
    maxLength: TEXT_ADDR_LENGTH_MAX,
  },
  installedCapacity: {
    kind: 'input',
    title: 'plant_form_title_6',
    unit: 'kWp',
    isMandatory: true,
    placeholder: 'please_input_plant_capacity',
    keyboard: 'number',
    maxLength: TEXT_DIGITAL_LENGTH_MAX,
    correctText: createNumberFilter(),
  },
  nmi: {
    kind: 'input',
    title: 'NMI',
    placeholder: 'creat_plant126',
    keyboard: 'capitals',
    correctText: text => text.toUpperCase(),
  },
  gridInterconnectionType: {
    kind: 'singleChoice',
    title: 'plant_form_title_8',
    tip: {title: 'plant_form_tips_title_2', content: 'creat_plant133'},
    choices: getPlantGridTypeList(),
  },
  type: {
    kind: 'singleChoice',
    title: 'plant_form_title_9',
    tip: {title: 'plant_form_tips_title_1', content: 'creat_plant132'},
    choices: getPlantTypeList(),
  },
  azimuthAngle: {
    kind: 'input',
    title: 'plant_form_title_10',
    unit: '°',
    tip: {title: 'plant_form_tips_title_3', content: 'creat_plant134'},
    placeholder: 'creat_plant127',
    keyboard: 'number',
    correctText: createNumberFilter({digits: 3, maximum: 360}),
  },
  tiltAngle: {
    kind: 'input',
    title: 'plant_form_title_11',
    unit: '°',
    tip: {title: 'plant_form_tips_title_4', content: 'creat_plant135'},
    placeholder: 'creat_plant128',
    keyboard: 'number',
    correctText: createNumberFilter({digits: 2, maximum: 90}),
  },
  startOperatingTime: {
    kind: 'datePicker',
    title: 'plant_form_title_12',
    tip: {title: 'plant_form_tips_title_5', content: 'creat_plant136'},
  },
  timezone: {kind: 'nextPageDone', title: 'creat_plant123'},
  theoryConsumeProportion: {
    kind: 'input',
    title: 'plant_form_title_14',
    unit: '%',
    placeholder: 'creat_plant129',
    keyboard: 'number',
    correctText: createNumberFilter({digits: 3, maximum: 100}),
  },
  currency: {kind: 'nextPageDone', title: 'plant_form_title_15'},
  mergeElectricPrice: {
    kind: 'input',
    title: 'plant_form_title_16',
    placeholder: 'creat_plant130',
    keyboard: 'number',
    maxLength: TEXT_KWH_INCOME_LENGTH_MAX,
    correctText: createNumberFilter({decimals: 4}),
    currencySuffix: '/kWh',
  },
  constructionCost: {
    kind: 'input',
    title: 'plant_form_title_17',
    placeholder: 'creat_plant130',
    keyboard: 'number',
    maxLength: TEXT_DIGITAL_LENGTH_MAX,
    correctText: createNumberFilter(),
    currencySuffix: '',
  },
  ownerName: {kind: 'input', title: 'plant_form_title_20', placeholder: 'creat_plant130'},
  contactPhone: {
    kind: 'input',
    title: 'plant_form_title_21',
    placeholder: 'creat_plant131',
    keyboard: 'phone',
  },
  ownerCompany: {kind: 'input', title: 'creat_plant124', placeholder: 'creat_plant130'},
} as const satisfies Record<string, PlantField>;

export type FieldKey = keyof typeof plantFields;

/** Leaves out the fields whose condition is false. */
const createGroup = (...keys: (FieldKey | false)[]) => keys.filter(key => key !== false);

/** Returns the fields that the form shows, as one list for each of its cards. */
export const getFieldGroups = (
  {region, gridInterconnectionType}: PlantFormValues,
  isBusiness: boolean,
): FieldKey[][] => [
  createGroup(
    'stationImage',
    'name',
    'location',
    'region',
    'address',
    'installedCapacity',
    checkShouldShowNMI(region?.[0]?.id) && 'nmi',
    'gridInterconnectionType',
    isBusiness && 'type',
  ),
  createGroup(
    'startOperatingTime',
    'timezone',
    checkShouldShowTheoryConsumeProportion(gridInterconnectionType) && 'theoryConsumeProportion',
  ),
  createGroup('currency', 'mergeElectricPrice'),
  createGroup('ownerName', 'contactPhone'),
];
