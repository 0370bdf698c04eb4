/** What a device had made on a day when it last said so, by the counter that devices of its kind have. */
import {outputNamesOf} from '@/domain/devices/outputNames';
import type {UnitValue} from '@/foundation/units/unitValue';
import {convert, VarType} from '@/foundation/units/units';
import type {DeviceDaySeries, DeviceKind} from '@/store/records/deviceRecord';

export function dailyProductionOf(records: DeviceDaySeries[], kind: DeviceKind): UnitValue | undefined {
  const counter = records.find(({storageName}) => storageName === outputNamesOf(kind).energy);
  return counter?.detailList
    ?.map(({value}) => convert(value, VarType.ENERGY))
    .findLast(({isValid}) => isValid);
}
