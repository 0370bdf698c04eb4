/** What an inverter gives now and has made today, read off its values. */
import {checkDeviceTypeIsInverter, checkDeviceTypeIsMicroInverter} from '@/domain/devices/deviceKinds';
import {convert, VarType, type UnitValue} from '@/foundation/units/units';
import type {DeviceDetail, DeviceKind} from '@/store/deviceRecord';

/** The names of the values, by the kind of the device. `panels` stands in where the device reports no power. */
const inverter = {power: 'APo_t1', panels: 'DPi_t1', energy: 'Etdy_ge1'};
const microInverter = {power: 'APo_t1', energy: 'Etdy_ge0'};

export type DeviceOutput = {power: UnitValue; energy: UnitValue};

export function outputOf(device: DeviceDetail | undefined, kind: DeviceKind): DeviceOutput {
  const names: Partial<typeof inverter> =
    (checkDeviceTypeIsInverter(kind) && inverter) ||
    (checkDeviceTypeIsMicroInverter(kind) && microInverter) ||
    {};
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
