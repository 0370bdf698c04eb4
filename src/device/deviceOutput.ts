/** What an inverter gives now and has made today, read off its values. */
import {outputNamesOf} from '@/domain/devices/outputNames';
import {convert, VarType, type UnitValue} from '@/foundation/units/units';
import type {DeviceDetail, DeviceKind} from '@/store/records/deviceRecord';

export type DeviceOutput = {power: UnitValue; energy: UnitValue};

export function outputOf(device: DeviceDetail | undefined, kind: DeviceKind): DeviceOutput {
  const names = outputNamesOf(kind);
  const fields = (device?.paramCategoryList ?? []).flatMap(({fieldList}) => fieldList ?? []);
  const valueOf = (name: string | undefined) =>
    name && fields.findLast(({storageName}) => storageName === name)?.orgValue;

  const power = valueOf(names.power);
  const isGiving = Number(power) !== 0 && !Number.isNaN(Number(power));
  return {
    power: convert(isGiving ? power : (valueOf(names.panels) ?? power), VarType.POWER),
    energy: convert(valueOf(names.energy), VarType.ENERGY),
  };
}
