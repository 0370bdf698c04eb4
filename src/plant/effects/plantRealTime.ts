/** Loads the current power of a plant and its energy totals. */
import {dataOf} from '@/common/effects/answer';
import {getPlantRealTimeInfo, getPlantRealTimeInfoFast} from '@/domain/plants/plantService';
import {realTimeValues} from '@/plant/realTimeValues';
import {lastUpdateInZone} from '@/foundation/units/dateTime';
import {all, call, select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantDetailState, PlantValues} from '@/store/records/plantDetailRecord';
import type {DataSource, Flow, PlantRealTimeInfo, PlantValue} from '@/store/records/plantEnergy';
import type {PlantId} from '@/store/records/plantListRecord';
import {updatePlant} from './openPlant';

type ValueList = {
  flow: Flow;
  list: keyof PlantDetailState;
  /**
   * This flag is true if the devices upload the total. Then the list shows `uploadedTotal` instead of the calculated
   * total.
   */
  flag: keyof DataSource;
  uploadedTotal: 'generationUploadTotalOffset' | `${Flow}UploadTotal`;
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
export const powersOf = ({
  generationPower,
  usePower,
  wirePower,
  batteryPower,
  wireStatus,
  batterySoc,
  batteryStatus,
}: PowerRecord): PlantValues => ({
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
export const energiesOf = (
  getEnergy: (flow: Flow, period: EnergyPeriod) => Energy,
  selectTotal: (list: ValueList, total: Energy) => Energy = (_, total) => total,
): PlantValues =>
  Object.fromEntries(
    valueLists.flatMap(valueList => {
      const {flow, list} = valueList;
      const [day, month, year, total] = periods.map(period => getEnergy(flow, period));
      return [
        ...[day, month, year, total].map((value, index) => [`${flow}Value${periods[index]}`, value]),
        [list, realTimeValues(flow, [day, month, year, selectTotal(valueList, total)])],
      ];
    }),
  );

/** The endings of the field names in the response, such as `generationMonth`. */
const periodSuffixes = {Day: 'Value', Month: 'Month', Year: 'Year', Total: 'Total'} as const;

/** Converts a response to fields of the open plant. Values that the response lacks become undefined. */
export const valuesOf = (record: PlantRealTimeInfo, dataSource: Partial<DataSource> = {}): PlantValues => ({
  ...powersOf(record),
  ...energiesOf(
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
const getStatusFields = ({networkStatus, warningStatus}: PlantRealTimeInfo): PlantValues => ({
  ...(networkStatus && {networkStatus}),
  ...(warningStatus && {warningStatus}),
});

/** Returns the time of the latest data, and the text that the pages show for it. */
const createLatestDateFields = (seconds: number, timezone: string | null | undefined): PlantValues => {
  const maxDate = new Date(seconds * 1000);
  const lastUpdateTime = timezone ? lastUpdateInZone(seconds, timezone) : null;
  return {maxDate, lastUpdateTimestamp: maxDate, lastUpdateTime};
};
const createMissingDateFields = () => ({
  maxDate: new Date(),
  lastUpdateTimestamp: null,
  lastUpdateTime: null,
});

type ValuesRequest = {plantId: PlantId; dataSource?: Partial<DataSource>; timezone?: string | null};

/**
 * Loads the current values from two endpoints in parallel: one responds faster, the other returns more values. The
 * first response is combined with the previous values and shown immediately. After the second one, the previous values
 * are removed. `onLatestDate` is called after each update of the time of the latest data.
 */
export function* readPlantValues(
  {plantId, dataSource, timezone}: ValuesRequest,
  onLatestDate?: () => SagaGenerator<void>,
): SagaGenerator<void> {
  const previousValues = yield* select(({plantDetail}) => plantDetail.originalRealTimeData);
  const responses: {fast?: PlantRealTimeInfo; slow?: PlantRealTimeInfo} = {};
  let pendingCount = 2;

  function* loadFrom(
    name: keyof typeof responses,
    request: typeof getPlantRealTimeInfo,
  ): SagaGenerator<void> {
    const data = yield* call(() => request({systemId: plantId}).then(dataOf));
    responses[name] = removeUnknownValues(data);
    pendingCount--;
    if (pendingCount > 0 && !data) return;

    const loadedValues = {...responses.slow, ...responses.fast};
    const seconds =
      Number(responses.fast?.lastUpdateTime) ||
      // The slow endpoint often returns an older time. Keep the previous time until both have responded, so that the
      // text on the page does not change back and forth.
      (pendingCount > 0 && Number(previousValues.lastUpdateTime)) ||
      Number(responses.slow?.lastUpdateTime);
    yield* updatePlant(plantId, {
      ...valuesOf(pendingCount > 0 ? {...previousValues, ...loadedValues} : loadedValues, dataSource),
      ...getStatusFields(loadedValues),
      ...(seconds
        ? createLatestDateFields(seconds, timezone)
        : pendingCount === 0 && createMissingDateFields()),
    });
    if (onLatestDate && (seconds || pendingCount === 0)) yield* onLatestDate();
  }
  yield* all([loadFrom('fast', getPlantRealTimeInfoFast), loadFrom('slow', getPlantRealTimeInfo)]);
}
