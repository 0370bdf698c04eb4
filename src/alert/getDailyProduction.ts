import {getProductionFieldNames} from '@/domain/devices/getProductionFieldNames';
import type {UnitValue} from '@/foundation/units/unitValue';
import {convert, VarType} from '@/foundation/units/units';
import type {DeviceDaySeries, RawDeviceType} from '@/store/records/deviceRecord';

/**
 * Returns the energy that a device has produced on a day: the last valid value of its counter. Devices other than
 * inverters and micro-inverters have no such counter.
 */
export function getDailyProduction(records: DeviceDaySeries[], kind: RawDeviceType): UnitValue | undefined {
  const counter = records.find(({storageName}) => storageName === getProductionFieldNames(kind).energy);
  return counter?.detailList
    ?.map(({value}) => convert(value, VarType.ENERGY))
    .findLast(({isValid}) => isValid);
}
