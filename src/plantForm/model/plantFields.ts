/** The fields of a plant: what each is called, how it is filled in, and in which block of the form it stands. */
import type {MessageKey} from '@/catalogue';
import {checkShouldShowTheoryConsumeProportion} from '@/domain/plants/meteredUse';
import {checkShouldShowNMI} from '@/domain/plants/nmi';
import {Constant} from '@/foundation/config/constant';
import {getPlantGridTypeList, getPlantTypeList, type PlantChoice} from '@/foundation/enums';
import {numberFilter} from '@/foundation/text/numberFilters';
import type {PlantFormValues} from './plantFormValues';

type Titled = {
  title: MessageKey | 'NMI';
  /** Follows the title. */
  unit?: string;
  isMandatory?: boolean;
  /** Opened from a question mark beside the title. */
  tip?: {title: MessageKey; content: MessageKey};
};

type Typed = Titled & {
  kind: 'input';
  placeholder: MessageKey;
  keyboard?: 'words' | 'capitals' | 'number' | 'phone';
  maxLength?: number;
  /** What of the typed text the field takes. */
  clean?: (text: string) => string;
  /** For an amount: what it is paid for, behind the currency. */
  paidFor?: string;
};

export type PlantField =
  | Typed
  | (Titled & {kind: 'nextPageDone'; placeholder?: MessageKey})
  | (Titled & {kind: 'singleChoice'; choices: readonly PlantChoice[]})
  | (Titled & {kind: 'datePicker' | 'image'});

const {TEXT_ADDR_LENGTH_MAX, TEXT_DIGITAL_LENGTH_MAX, TEXT_KWH_INCOME_LENGTH_MAX} = Constant.INPUT;

/** Fields that no block lists go back as they came. */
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
    clean: numberFilter(),
  },
  nmi: {
    kind: 'input',
    title: 'NMI',
    placeholder: 'creat_plant126',
    keyboard: 'capitals',
    clean: text => text.toUpperCase(),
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
    clean: numberFilter({digits: 3, maximum: 360}),
  },
  tiltAngle: {
    kind: 'input',
    title: 'plant_form_title_11',
    unit: '°',
    tip: {title: 'plant_form_tips_title_4', content: 'creat_plant135'},
    placeholder: 'creat_plant128',
    keyboard: 'number',
    clean: numberFilter({digits: 2, maximum: 90}),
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
    clean: numberFilter({digits: 3, maximum: 100}),
  },
  currency: {kind: 'nextPageDone', title: 'plant_form_title_15'},
  mergeElectricPrice: {
    kind: 'input',
    title: 'plant_form_title_16',
    placeholder: 'creat_plant130',
    keyboard: 'number',
    maxLength: TEXT_KWH_INCOME_LENGTH_MAX,
    clean: numberFilter({decimals: 4}),
    paidFor: '/kWh',
  },
  constructionCost: {
    kind: 'input',
    title: 'plant_form_title_17',
    placeholder: 'creat_plant130',
    keyboard: 'number',
    maxLength: TEXT_DIGITAL_LENGTH_MAX,
    clean: numberFilter(),
    paidFor: '',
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

const fields = (...keys: (FieldKey | false)[]) => keys.filter(key => key !== false);

/** The blocks of the form, from top to bottom. */
export const formBlocks = (
  {region, gridInterconnectionType}: PlantFormValues,
  isBusiness: boolean,
): FieldKey[][] => [
  fields(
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
  fields(
    'startOperatingTime',
    'timezone',
    checkShouldShowTheoryConsumeProportion(gridInterconnectionType) && 'theoryConsumeProportion',
  ),
  fields('currency', 'mergeElectricPrice'),
  fields('ownerName', 'contactPhone'),
];
