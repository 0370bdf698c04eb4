import {outputNamesOf} from '@/domain/devices/outputNames';
import type {UnitValue} from '@/foundation/units/unitValue';
import {convert, VarType} from '@/foundation/units/units';
import type {DeviceDaySeries, DeviceKind} from '@/store/records/deviceRecord';

/**
 * Returns the energy that a device has produced on a day: the last valid value of its counter. Devices other than
 * inverters and micro-inverters have no such counter.
 */
export function dailyProductionOf(records: DeviceDaySeries[], kind: DeviceKind): UnitValue | undefined {
  const counter = records.find(({storageName}) => storageName === outputNamesOf(kind).energy);
  return counter?.detailList
    ?.map(({value}) => convert(value, VarType.ENERGY))
    .findLast(({isValid}) => isValid);
}
