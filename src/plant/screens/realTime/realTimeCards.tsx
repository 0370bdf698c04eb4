/** Cards for production, consumption, grid and battery, each with the current power and the energy totals. */
import type {ComponentType} from 'react';
import {Constant} from '@/foundation/config/constant';
import type {PlantSection} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {convert, VarType} from '@/foundation/units/units';
import {
  getPlantBatteryStatusDirection,
  getPlantGridStatusDirection,
  parsePlantBatteryStatus,
  parsePlantGridStatus,
} from '@/plant/gridAndBatteryStatus';
import {usePlantDetail} from '../usePlantDetail';
import {PowerHeader} from './PowerHeader';
import {PowerRatioRing} from './PowerRatioRing';
import {RealTimeValueGrid} from './RealTimeValueGrid';

/** The direction of the arrow for each `PlantDirection`. */
const gridArrows = {left: 'from', right: 'to'} as const;
/**
 * The reverse of the grid table: left is "from" for the grid but "to" for the battery, so the two
 * tables can't be merged.
 */
const batteryArrows = {left: 'to', right: 'from'} as const;

/**
 * Shared by all four cards, so that the carousel can pass isRingShown to whichever one it picks.
 * Only the generation card reads it.
 */
type CardProps = {isRingShown?: boolean};

/**
 * Has no PowerHeader, because the ring takes the current power. With the ring hidden, only the
 * totals remain.
 */
export function GenerationRealTimeCard({isRingShown = true}: CardProps) {
  const plant = usePlantDetail('genDataList', 'generationPower', 'installedCapacity');
  return (
    <>
      {isRingShown && (
        <PowerRatioRing isRow power={plant.generationPower} capacity={plant.installedCapacity} />
      )}
      <RealTimeValueGrid datas={plant.genDataList} />
    </>
  );
}

/**
 * Gives PowerHeader just a title and a power, without the icon, status and arrow that the grid and
 * battery cards add.
 */
export function ConsumptionRealTimeCard() {
  const {useDataList, usePower} = usePlantDetail('useDataList', 'usePower');
  return (
    <>
      <PowerHeader title={i18nt('businessKey_121_1_114')} power={usePower} />
      <RealTimeValueGrid datas={useDataList} />
    </>
  );
}

/**
 * The raw wireStatus is parsed into a status first. Its title is a message key for the header, and
 * the status then yields the direction of the arrow.
 */
export function GridRealTimeCard() {
  const plant = usePlantDetail('gridDataList', 'buyDataList', 'wirePower', 'wireStatus');
  const status = parsePlantGridStatus(plant.wireStatus);
  // There may be no direction. The check below then skips the table, and PowerHeader gets no arrow
  // name.
  const direction = getPlantGridStatusDirection(status);
  return (
    <>
      <PowerHeader
        title={i18nt('businessKey_121_1_115')}
        power={plant.wirePower}
        icon="configurate-grid"
        status={i18nt(status.title)}
        arrow={direction && gridArrows[direction]}
      />
      <RealTimeValueGrid datas={plant.gridDataList} />
      <RealTimeValueGrid datas={plant.buyDataList} />
    </>
  );
}

export function BatteryRealTimeCard() {
  // batterySoc becomes the note, formatted as a percentage. The placeholder replaces it only if
  // the conversion gives no text at all, so an empty text would stay empty.
  const plant = usePlantDetail(
    'chargeDataList',
    'dischargeDataList',
    'batteryPower',
    'batterySoc',
    'batteryStatus',
  );
  const status = parsePlantBatteryStatus(plant.batteryStatus);
  const direction = getPlantBatteryStatusDirection(status);
  // The charge and discharge lists get a grid each, so the second list starts on a new row even if
  // the first has an odd number of values.
  return (
    <>
      <PowerHeader
        title={i18nt('businessKey_121_1_118')}
        power={plant.batteryPower}
        icon="configurate-battery"
        status={i18nt(status.title)}
        arrow={direction && batteryArrows[direction]}
        note={convert(plant.batterySoc, VarType.PERCENT).toString() ?? Constant.NO_DATA_SHOW}
      />
      <RealTimeValueGrid datas={plant.chargeDataList} />
      <RealTimeValueGrid datas={plant.dischargeDataList} />
    </>
  );
}

/** The component for each type of card. */
export const realTimeCards: Partial<Record<PlantSection, ComponentType<CardProps>>> = {
  powerRealTime: GenerationRealTimeCard,
  usePowerRealTime: ConsumptionRealTimeCard,
  gridPower: GridRealTimeCard,
  chargePower: BatteryRealTimeCard,
};
