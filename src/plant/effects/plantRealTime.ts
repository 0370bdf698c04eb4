/** Reads what a plant does at the moment and what it has done so far. */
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
  /** Set when the devices upload the total, which then counts. */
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

const known = (record: PlantRealTimeInfo = {}): PlantRealTimeInfo =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined));

type Powers = Pick<
  PlantRealTimeInfo,
  | 'generationPower'
  | 'usePower'
  | 'wirePower'
  | 'batteryPower'
  | 'wireStatus'
  | 'batterySoc'
  | 'batteryStatus'
>;

/** What is missing now must not stay from the last time. */
export const powersOf = ({
  generationPower,
  usePower,
  wirePower,
  batteryPower,
  wireStatus,
  batterySoc,
  batteryStatus,
}: Powers): PlantValues => ({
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

/** The energies of all flows, one by one and in the lists that the cards show. */
export const energiesOf = (
  read: (flow: Flow, period: EnergyPeriod) => Energy,
  shownTotal: (list: ValueList, total: Energy) => Energy = (_, total) => total,
): PlantValues =>
  Object.fromEntries(
    valueLists.flatMap(valueList => {
      const {flow, list} = valueList;
      const [day, month, year, total] = periods.map(period => read(flow, period));
      return [
        ...[day, month, year, total].map((value, index) => [`${flow}Value${periods[index]}`, value]),
        [list, realTimeValues(flow, [day, month, year, shownTotal(valueList, total)])],
      ];
    }),
  );

/** What the service calls the energy of a period. */
const endings = {Day: 'Value', Month: 'Month', Year: 'Year', Total: 'Total'} as const;

/** Every value of the moment and of the periods. What the record does not know is not known any more. */
export const valuesOf = (record: PlantRealTimeInfo, dataSource: Partial<DataSource> = {}): PlantValues => ({
  ...powersOf(record),
  ...energiesOf(
    (flow, period) => record[`${flow}${endings[period]}`],
    ({flag, uploadedTotal}, total) => (dataSource[flag] ? record[uploadedTotal] : total),
  ),
  ...Object.fromEntries(valueLists.map(({flow}) => [`${flow}UploadTotal`, record[`${flow}UploadTotal`]])),
  generationUploadTotalOffset: record.generationUploadTotalOffset,
  incomeValue: record.incomeValue,
  currency: record.currency,
  originalRealTimeData: record,
});

/** The station's own record says these, too, and counts where the moment does not know them. */
const statesOf = ({networkStatus, warningStatus}: PlantRealTimeInfo): PlantValues => ({
  ...(networkStatus && {networkStatus}),
  ...(warningStatus && {warningStatus}),
});

/** Up to when there are data, and how the page writes it. */
const latestOf = (seconds: number, timezone: string | null | undefined): PlantValues => {
  const maxDate = new Date(seconds * 1000);
  const lastUpdateTime = timezone ? lastUpdateInZone(seconds, timezone) : null;
  return {maxDate, lastUpdateTimestamp: maxDate, lastUpdateTime};
};
const neverUpdated = () => ({maxDate: new Date(), lastUpdateTimestamp: null, lastUpdateTime: null});

type ValuesRequest = {plantId: PlantId; dataSource?: Partial<DataSource>; timezone?: string | null};

/**
 * Asks in two ways at once: one answers sooner, the other knows more. What comes first is shown at once, together with
 * what was known before; when both are there, nothing older remains. `onDated` runs whenever the time of the latest
 * data is there.
 */
export function* readPlantValues(
  {plantId, dataSource, timezone}: ValuesRequest,
  onDated?: () => SagaGenerator<void>,
): SagaGenerator<void> {
  const before = yield* select(({plantDetail}) => plantDetail.originalRealTimeData);
  const answers: {fast?: PlantRealTimeInfo; slow?: PlantRealTimeInfo} = {};
  let awaited = 2;

  function* hear(name: keyof typeof answers, request: typeof getPlantRealTimeInfo): SagaGenerator<void> {
    const answer = yield* call(() => request({systemId: plantId}).then(dataOf));
    answers[name] = known(answer);
    awaited--;
    if (awaited > 0 && !answer) return;

    const now = {...answers.slow, ...answers.fast};
    const seconds =
      Number(answers.fast?.lastUpdateTime) ||
      // The other way is often behind: the time on the page must not go back and forth.
      (awaited > 0 && Number(before.lastUpdateTime)) ||
      Number(answers.slow?.lastUpdateTime);
    yield* updatePlant(plantId, {
      ...valuesOf(awaited > 0 ? {...before, ...now} : now, dataSource),
      ...statesOf(now),
      ...(seconds ? latestOf(seconds, timezone) : awaited === 0 && neverUpdated()),
    });
    if (onDated && (seconds || awaited === 0)) yield* onDated();
  }
  yield* all([hear('fast', getPlantRealTimeInfoFast), hear('slow', getPlantRealTimeInfo)]);
}
