/** Reads what a plant does at the moment and what it has done so far. */
import {realTimeValues} from '@/plant/realTimeValues';
import {getPlantRealTimeInfo, getPlantRealTimeInfoFast} from '@/plant/services/plantService';
import {dataOf} from '@/common/effects/answer';
import type {SagaGenerator} from '@/store/effects/saga';
import {openPlant, whileOpen} from '@/store/effects/whileOpen';
import type {DataSource, Flow, PlantDetailState, PlantRealTimeInfo} from '@/store/plantDetailRecord';
import type {PlantId} from '@/store/plantListRecord';
import {updatePlant} from './openPlant';

type ValueList = {
  flow: Flow;
  list: keyof PlantDetailState;
  /** Set when the devices upload the total, which then counts. */
  flag: keyof DataSource;
  uploadedTotal: keyof PlantRealTimeInfo;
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

/** What is missing now must not stay from the last time. */
function valuesOf(record: PlantRealTimeInfo, dataSource: Partial<DataSource>): Partial<PlantDetailState> {
  const {generationPower, usePower, wirePower, batteryPower, wireStatus, batterySoc, batteryStatus} = record;
  const flows = valueLists.flatMap(({flow, list, flag, uploadedTotal}) => {
    const periods = [record[`${flow}Value`], record[`${flow}Month`], record[`${flow}Year`]];
    const total = record[`${flow}Total`];
    return [
      ...['Day', 'Month', 'Year', 'Total'].map((period, index) => [
        `${flow}Value${period}`,
        [...periods, total][index],
      ]),
      [`${flow}UploadTotal`, record[`${flow}UploadTotal`]],
      [list, realTimeValues(flow, [...periods, dataSource[flag] ? record[uploadedTotal] : total])],
    ];
  });
  return {
    generationPower,
    usePower,
    wirePower,
    batteryPower,
    wireStatus,
    batterySoc,
    batteryStatus,
    generationUploadTotalOffset: record.generationUploadTotalOffset,
    ...Object.fromEntries(flows),
  };
}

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
  const lastUpdateTime = fast?.lastUpdateTime || slow?.lastUpdateTime || undefined;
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
