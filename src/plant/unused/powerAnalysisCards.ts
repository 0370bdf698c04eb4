/** Loads the energy analysis of a period, and converts it to one card for production and one for consumption. */
import type {MessageKey} from '@/catalogue';
import {PeriodType} from '@/foundation/enums/periodType';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import type {CalendarDay} from '@/foundation/units/zoneDays';
import {energyAnalysisRequests, getTotalPeriodYears, hasBattery} from '@/plant/effects/historyRequests';
import {requestData} from '@/plant/effects/openPlantHelpers';
import type {ChartPeriod} from '@/plant/plantCharts';
import type {PlantEnergyAnalysis} from '@/plant/services/historyService';
import type {Action} from '@/store/action';
import {put, select} from '@/store/effects/saga';
import type {PlantValue, PowerAnalysisCards} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {formatMissingValues} from './formatMissingValues';

/**
 * The `Record` type makes the compiler demand titles for every `ChartPeriod`, so a new period
 * cannot be added without them.
 */
const titles: Record<ChartPeriod, {generation: MessageKey; usage: MessageKey}> = {
  [PeriodType.Day]: {generation: 'effect_plantDetail_151_1_0', usage: 'effect_plantDetail_151_1_1'},
  [PeriodType.Month]: {generation: 'effect_plantDetail_151_1_2', usage: 'effect_plantDetail_151_1_3'},
  [PeriodType.Year]: {generation: 'effect_plantDetail_151_1_4', usage: 'effect_plantDetail_151_1_5'},
  [PeriodType.Total]: {generation: 'effect_plantDetail_151_1_6', usage: 'effect_plantDetail_151_1_7'},
};

/**
 * Expands to six field names, such as `gvForUse` and `uvFromBuy`. `createCards` also appends
 * `Ratio` to them to read the matching ratio.
 */
type ShareField = `gvFor${'Use' | 'Grid' | 'Charge'}` | `uvFrom${'Gen' | 'Buy' | 'Discharge'}`;
/**
 * `isOfBattery` marks a row that is dropped if `hasBattery` denies the grid type.
 */
type ShareRow = {title: MessageKey; share: ShareField; isOfBattery?: true};

/**
 * The cards list their rows in the order of these arrays.
 */
const generationRows: ShareRow[] = [
  {title: 'plant554', share: 'gvForUse'},
  {title: 'device140', share: 'gvForCharge', isOfBattery: true},
  {title: 'plant53', share: 'gvForGrid'},
];
const usageRows: ShareRow[] = [
  {title: 'plant54', share: 'uvFromGen'},
  {title: 'device141', share: 'uvFromDischarge', isOfBattery: true},
  {title: 'plant55', share: 'uvFromBuy'},
];

const convertEnergy = (value: PlantValue | undefined) => convert(value, VarType.ENERGY);

/**
 * With `gvForUse` 6, `gvForGrid` 2 and the grid type `EXCESS`, the battery row is filtered out and
 * the production card lists 6kWh and 2kWh.
 */
function createCards(
  analysis: PlantEnergyAnalysis,
  periodType: ChartPeriod,
  gridType: string | null | undefined,
): PowerAnalysisCards {
  const {analysisResult, genValue, useValue} = analysis;
  // A result of 0 empties the lists of both cards, whatever shares the answer contains.
  const isMissing = analysisResult === 0;
  // A missing total stays null, but a missing share is shown as a converted 0. The ratio is passed
  // on as it came, so it may be undefined.
  const card = (title: MessageKey, value: PlantValue | undefined, rows: ShareRow[]) => ({
    title: i18nt(title),
    value: value == null ? null : convertEnergy(value),
    list: rows
      .filter(({isOfBattery}) => !isMissing && (!isOfBattery || hasBattery(gridType)))
      .map(row => ({
        title: i18nt(row.title),
        value: convertEnergy(analysis[row.share] ?? 0),
        ratio: analysis[`${row.share}Ratio`],
      })),
  });
  // `missDatas` is either text with at least one name or null, because `||` also turns an empty
  // text into null.
  return {
    analysisResult,
    missDatas: (isMissing && formatMissingValues(analysis.noResultValueList)) || null,
    generation: card(titles[periodType].generation, genValue, generationRows),
    usage: card(titles[periodType].usage, useValue, usageRows),
  };
}

type Request = {
  plantId: PlantId;
  periodType: ChartPeriod;
  date: Date;
  /** The day of `date` in the time zone of the plant. */
  dateObject: CalendarDay;
  gridType?: string | null;
};

export function* getPowerAnalysisData({payload: request}: Action<Request>) {
  const {plantId, periodType, date, dateObject, gridType} = request;
  // Put before the request, so the chosen period and date are recorded even if no analysis
  // arrives.
  yield* put({type: 'changePowerAnalysisDate', plantId, payload: {periodType, date}});
  const timezone = yield* select(state => state.plantDetail.timezone);
  // The request function of each period gets the same argument: the calendar day in the time zone
  // of the plant, and the years of the total period.
  const analysis = yield* requestData(() =>
    energyAnalysisRequests[periodType]({systemId: plantId, ...dateObject, ...getTotalPeriodYears(timezone)}),
  );
  // Without an answer no cards are created or saved.
  if (!analysis) return;
  const payload = createCards(analysis, periodType, gridType);
  yield* put({type: 'savePowerAnalysisData', plantId, payload});
}
