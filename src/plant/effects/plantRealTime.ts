/** Reads what a plant does at the moment and what it has done so far. */
import {dataOf} from '@/common/effects/answer';
import {getPlantRealTimeInfo, getPlantRealTimeInfoFast} from '@/domain/plants/plantService';
import {realTimeValues} from '@/plant/realTimeValues';
import type {SagaGenerator} from '@/store/effects/saga';
import {openPlant, whileOpen} from '@/store/effects/whileOpen';
import type {PlantDetailState} from '@/store/plantDetailRecord';
import type {DataSource, Flow, PlantRealTimeInfo, PlantValue} from '@/store/plantEnergy';
import type {PlantId} from '@/store/plantListRecord';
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
}: Powers): Partial<PlantDetailState> => ({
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
): Partial<PlantDetailState> =>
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

const valuesOf = (record: PlantRealTimeInfo, dataSource: Partial<DataSource>): Partial<PlantDetailState> => ({
  ...powersOf(record),
  ...energiesOf(
    (flow, period) => record[`${flow}${endings[period]}`],
    ({flag, uploadedTotal}, total) => (dataSource[flag] ? record[uploadedTotal] : total),
  ),
  ...Object.fromEntries(valueLists.map(({flow}) => [`${flow}UploadTotal`, record[`${flow}UploadTotal`]])),
  generationUploadTotalOffset: record.generationUploadTotalOffset,
});

/**
 * Asks in two ways at once: one answers sooner, the other knows more. Gives the time of the last data, in epoch
 * seconds, and the date up to which there are charts.
 */
export function* getPlantRealTimeData({
  plantId,
  dataSource = {},
}: {
  plantId: PlantId;
  dataSource?: Partial<DataSource>;
}): SagaGenerator<{lastUpdateTime: number | undefined; maxDate: Date}> {
  const [fast, slow] = yield* whileOpen(openPlant, () =>
    Promise.all([
      getPlantRealTimeInfoFast({systemId: plantId}).then(dataOf),
      getPlantRealTimeInfo({systemId: plantId}).then(dataOf),
    ]),
  );
  const record = {...known(slow), ...known(fast)};
  const {lastUpdateTime: _seconds, ...fields} = record;
  const lastUpdateTime = Number(fast?.lastUpdateTime) || Number(slow?.lastUpdateTime) || undefined;
  const maxDate = lastUpdateTime ? new Date(lastUpdateTime * 1000) : new Date();
  yield* updatePlant({
    ...fields,
    ...valuesOf(record, dataSource),
    originalRealTimeData: record,
    maxDate,
    // Whatever else the record says: which plant is open is not for it to change.
    plantId,
  });
  return {lastUpdateTime, maxDate};
}
