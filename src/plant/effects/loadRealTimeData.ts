/** Loads the current power of a plant and its energy totals. */
import {getData} from '@/common/effects/results';
import {getPlantRealTimeInfo, getPlantRealTimeInfoFast} from '@/domain/plants/plantService';
import {createRealTimeValueItems} from '@/plant/createRealTimeValueItems';
import {formatLastUpdate} from '@/foundation/units/dateTime';
import {all, call, type SagaGenerator, select} from '@/store/effects/saga';
import type {PlantDetailState, PlantDetailUpdate} from '@/store/records/plantDetailRecord';
import type {EnergyFlow, PlantRealTimeInfo, PlantValue, TotalsFromDevices} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {updateOpenPlant} from './openPlantHelpers';

type ValueList = {
  flow: EnergyFlow;
  list: keyof PlantDetailState;
  /** A flag that is true if the devices upload the total. The list then shows `uploadedTotal`, not the calculated total. */
  flag: keyof TotalsFromDevices;
  uploadedTotal: 'generationUploadTotalOffset' | `${EnergyFlow}UploadTotal`;
};

const valueLists: ValueList[] = [
  {
    flow: 'generation',
    list: 'genDataList',
    flag: 'isGenDataFromDevice',
    uploadedTotal: 'generationUploadTotalOffset',
  },
  {flow: 'use', list: 'useDataList', flag: 'isUsageDataFromDevice', uploadedTotal: 'useUploadTotal'},
  {flow: 'grid', list: 'gridDataList', flag: 'isGridDataFromDevice', uploadedTotal: 'gridUploadTotal'},
  {flow: 'buy', list: 'buyDataList', flag: 'isBuyDataFromDevice', uploadedTotal: 'buyUploadTotal'},
  {
    flow: 'charge',
    list: 'chargeDataList',
    flag: 'isChargeDataFromDevice',
    uploadedTotal: 'chargeUploadTotal',
  },
  {
    flow: 'discharge',
    list: 'dischargeDataList',
    flag: 'isDischargeDataFromDeivce',
    uploadedTotal: 'dischargeUploadTotal',
  },
];

const removeUnknownValues = (record: PlantRealTimeInfo = {}): PlantRealTimeInfo =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined));

type PowerRecord = Pick<
  PlantRealTimeInfo,
  | 'generationPower'
  | 'usePower'
  | 'wirePower'
  | 'batteryPower'
  | 'wireStatus'
  | 'batterySoc'
  | 'batteryStatus'
>;

/** Returns all power fields, including missing ones, so that no outdated value stays in the store. */
export const createPowerFields = ({
  generationPower,
  usePower,
  wirePower,
  batteryPower,
  wireStatus,
  batterySoc,
  batteryStatus,
}: PowerRecord): PlantDetailUpdate => ({
  generationPower,
  usePower,
  wirePower,
  batteryPower,
  wireStatus,
  batterySoc,
  batteryStatus,
});

const periods = ['Day', 'Month', 'Year', 'Total'] as const;
type EnergyPeriod = (typeof periods)[number];
type Energy = PlantValue | undefined;

/** Creates the fields with the energy of each flow and period, and the lists of labelled values for the cards. */
export const createEnergyFields = (
  getEnergy: (flow: EnergyFlow, period: EnergyPeriod) => Energy,
  selectTotal: (list: ValueList, total: Energy) => Energy = (_, total) => total,
): PlantDetailUpdate =>
  Object.fromEntries(
    valueLists.flatMap(valueList => {
      const {flow, list} = valueList;
      const [day, month, year, total] = periods.map(period => getEnergy(flow, period));
      return [
        ...[day, month, year, total].map((value, index) => [`${flow}Value${periods[index]}`, value]),
        [list, createRealTimeValueItems(flow, [day, month, year, selectTotal(valueList, total)])],
      ];
    }),
  );

/** The endings of the field names in the response, such as `generationMonth`. */
const periodSuffixes = {Day: 'Value', Month: 'Month', Year: 'Year', Total: 'Total'} as const;

/** Converts a response to fields of the open plant. Values that the response lacks become undefined. */
export const createRealTimeFields = (
  record: PlantRealTimeInfo,
  dataSource: Partial<TotalsFromDevices> = {},
): PlantDetailUpdate => ({
  ...createPowerFields(record),
  ...createEnergyFields(
    (flow, period) => record[`${flow}${periodSuffixes[period]}`],
    ({flag, uploadedTotal}, total) => (dataSource[flag] ? record[uploadedTotal] : total),
  ),
  ...Object.fromEntries(valueLists.map(({flow}) => [`${flow}UploadTotal`, record[`${flow}UploadTotal`]])),
  generationUploadTotalOffset: record.generationUploadTotalOffset,
  incomeValue: record.incomeValue,
  currency: record.currency,
  originalRealTimeData: record,
});

/** Returns only known statuses, so that missing ones do not overwrite those from the record of the plant. */
const getStatusFields = ({networkStatus, warningStatus}: PlantRealTimeInfo): PlantDetailUpdate => ({
  ...(networkStatus && {networkStatus}),
  ...(warningStatus && {warningStatus}),
});

/** Returns the time of the latest data, and the text that the pages show for it. */
const createLatestDateFields = (seconds: number, timezone: string | null | undefined): PlantDetailUpdate => {
  const maxDate = new Date(seconds * 1000);
  const lastUpdateTime = timezone ? formatLastUpdate(seconds, timezone) : null;
  return {maxDate, lastUpdateTimestamp: maxDate, lastUpdateTime};
};
const createMissingDateFields = () => ({
  maxDate: new Date(),
  lastUpdateTimestamp: null,
  lastUpdateTime: null,
});

type ValuesRequest = {plantId: PlantId; dataSource?: Partial<TotalsFromDevices>; timezone?: string | null};

/**
 * Loads the current values from two endpoints in parallel: one responds faster, the other returns more values. The
 * first response is combined with the previous values and shown immediately. After the second one, the previous values
 * are removed. `onLatestDate` is called after each update of the time of the latest data.
 */
export function* loadRealTimeData(
  {plantId, dataSource, timezone}: ValuesRequest,
  onLatestDate?: () => SagaGenerator<void>,
): SagaGenerator<void> {
  const previousValues = yield* select(({plantDetail}) => plantDetail.originalRealTimeData);
  const responses: {fast?: PlantRealTimeInfo; slow?: PlantRealTimeInfo} = {};

  function* loadFrom(
    name: keyof typeof responses,
    request: typeof getPlantRealTimeInfo,
  ): SagaGenerator<void> {
    const data = yield* call(() => request({systemId: plantId}).then(getData));
    responses[name] = removeUnknownValues(data);
    const {fast, slow} = responses;
    const haveBothResponded = Boolean(fast && slow);
    if (!data && !haveBothResponded) return;

    const loadedValues = {...slow, ...fast};
    const values = haveBothResponded ? loadedValues : {...previousValues, ...loadedValues};
    const seconds =
      Number(fast?.lastUpdateTime) ||
      // The slow endpoint often returns an older time. Keep the previous time until both have responded, so that the
      // text on the page does not change back and forth.
      (!haveBothResponded && Number(previousValues.lastUpdateTime)) ||
      Number(slow?.lastUpdateTime);
    const dateFields = seconds
      ? createLatestDateFields(seconds, timezone)
      : haveBothResponded && createMissingDateFields();
    yield* updateOpenPlant(plantId, {
      ...createRealTimeFields(values, dataSource),
      ...getStatusFields(loadedValues),
      ...dateFields,
    });
    if (dateFields && onLatestDate) yield* onLatestDate();
  }
  yield* all([loadFrom('fast', getPlantRealTimeInfoFast), loadFrom('slow', getPlantRealTimeInfo)]);
}
