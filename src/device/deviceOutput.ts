import {outputNamesOf} from '@/domain/devices/outputNames';
import {convert, VarType, type UnitValue} from '@/foundation/units/units';
import type {DeviceDetail, DeviceKind} from '@/store/records/deviceRecord';

export type DeviceOutput = {power: UnitValue; energy: UnitValue};

/**
 * Returns the current power and today's production of an inverter. If it reports no power or 0 W, the power of its
 * solar panels is used.
 */
export function outputOf(device: DeviceDetail | undefined, kind: DeviceKind): DeviceOutput {
  const fieldNames = outputNamesOf(kind);
  const fields = (device?.paramCategoryList ?? []).flatMap(({fieldList}) => fieldList ?? []);
  const getRawValue = (name: string | undefined) =>
    name && fields.findLast(({storageName}) => storageName === name)?.orgValue;

  const power = getRawValue(fieldNames.power);
  const hasPower = Number(power) !== 0 && !Number.isNaN(Number(power));
  return {
    power: convert(hasPower ? power : (getRawValue(fieldNames.panels) ?? power), VarType.POWER),
    energy: convert(getRawValue(fieldNames.energy), VarType.ENERGY),
  };
}
