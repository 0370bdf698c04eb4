import {getProductionFieldNames} from '@/domain/devices/getProductionFieldNames';
import {convert, type UnitValue, VarType} from '@/foundation/units/units';
import type {DeviceDetail, RawDeviceType} from '@/store/records/deviceRecord';

export type DeviceProduction = {power: UnitValue; energy: UnitValue};

/**
 * Returns the current power and today's production of an inverter. If it reports no power or 0 W, the power of its
 * solar panels is used.
 */
export function getDeviceProduction(device: DeviceDetail | undefined, kind: RawDeviceType): DeviceProduction {
  const fieldNames = getProductionFieldNames(kind);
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
