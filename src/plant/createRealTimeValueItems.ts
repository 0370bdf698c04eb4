/*
 * Pairs the energies of one flow with translated titles, purely by position: index 0 is the day
 * and index 3 the total. The titles set the length of the result, so there are four items even if
 * `values` is shorter, and surplus values are ignored. Titles are translated at each call, not
 * when the table is created.
 */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import type {EnergyFlow, PlantValue, RealTimeValueItem} from '@/store/records/plantEnergy';

/**
 * The fixed order must match that of `values`, or energies appear under the wrong title.
 */
type PeriodTitles = [day: MessageKey, month: MessageKey, year: MessageKey, total: MessageKey];

/**
 * For `buy` with the values [1, 2, 3, 4], the 3 gets the third title,
 * `reducer_plantDetail_364_1_19`.
 */
const titles: Record<EnergyFlow, PeriodTitles> = {
  generation: ['businessKey_121_1_0', 'businessKey_121_1_20', 'businessKey_121_1_44', 'reducer_home_357_1_5'],
  use: [
    'reducer_plantDetail_364_1_7',
    'reducer_plantDetail_364_1_8',
    'reducer_plantDetail_364_1_9',
    'reducer_plantDetail_364_1_10',
  ],
  grid: [
    'reducer_plantDetail_364_1_12',
    'reducer_plantDetail_364_1_13',
    'reducer_plantDetail_364_1_14',
    'reducer_plantDetail_364_1_15',
  ],
  buy: [
    'reducer_plantDetail_364_1_17',
    'reducer_plantDetail_364_1_18',
    'reducer_plantDetail_364_1_19',
    'reducer_plantDetail_364_1_20',
  ],
  charge: [
    'reducer_plantDetail_364_1_22',
    'reducer_plantDetail_364_1_23',
    'reducer_plantDetail_364_1_24',
    'reducer_plantDetail_364_1_25',
  ],
  discharge: [
    'reducer_plantDetail_364_1_27',
    'reducer_plantDetail_364_1_28',
    'reducer_plantDetail_364_1_29',
    'reducer_plantDetail_364_1_30',
  ],
};

/**
 * Creates the labelled values of a card. `values` are the energies of today, this month, this year and in total, in
 * kWh.
 */
export const createRealTimeValueItems = (
  flow: EnergyFlow,
  values: (PlantValue | undefined)[],
): RealTimeValueItem[] =>
  titles[flow].map((title, index) => ({
    title: i18nt(title),
    value: convert(values[index], VarType.ENERGY),
  }));
