/** The options in the filter of the plant list, with titles in the current language. */
import {getPlantGridTypeList, getPlantTypeList} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantFilterResult} from '@/store/records/plantListDefaults';
import type {FilterOption} from './NormalCard';
import type {ValueRange} from './valueRange';

/**
 * A function and not a constant, so that the titles are translated at each call. A constant would
 * keep the language that was in use when the module was loaded.
 */
export const fromOptionList = (): FilterOption<PlantFilterResult['from']>[] => [
  {key: 'all', title: i18nt('PlantFilter_330_1_0')},
  {key: 'myOrg', title: i18nt('PlantFilter_330_1_1')},
  {key: 'otherOrg', title: i18nt('PlantFilter_330_1_2')},
];

/** The ranges are in kWp. */
export const capacityOptionList: ValueRange[] = [
  {min: 0, max: 5},
  {min: 5, max: 9},
  {min: 9, max: 16},
  {min: 16, max: 30},
  {min: 30, max: 100},
  {min: 100, max: 500},
  {min: 500},
];

export const followOptionList = (): FilterOption<boolean>[] => [
  {key: true, title: i18nt('PlantFilter_330_1_3')},
];

/**
 * The key -1 is a real option here. `CheckboxCard` takes -1 for no selection, whereas the key set
 * of `NormalCard` reserves no value.
 */
export const productionOptionList = (): FilterOption<number>[] => [
  {key: 1, title: i18nt('PlantFilter_330_1_4')},
  {key: -1, title: i18nt('PlantFilter_330_1_5')},
];

/**
 * The titles of the enum lists are message keys, which are translated here. Other fields of the
 * items are dropped.
 */
const translateTitles = (choices: ReturnType<typeof getPlantTypeList>): FilterOption<string>[] =>
  choices.map(({key, title}) => ({key, title: i18nt(title)}));

export const gridTypeOptionList = () => translateTitles(getPlantGridTypeList());
export const typeOptionList = () => translateTitles(getPlantTypeList());
