/**
 * Functions for device types. The service sends a type as its key, such as "INVERTER", as its number, or as this
 * number in a text.
 */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {DeviceType, type DeviceTypeItem, getAllSupportedDeviceTypeList} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RawDeviceType} from '@/store/records/deviceRecord';

type Kinds = readonly DeviceTypeItem[];

const {OTHER_TYPE, COLLECTOR, DTU, REPEATER, INVERTER, MICRO_INVERTER} = DeviceType;

const findType = (kind: RawDeviceType, list: Kinds, field: 'key' | 'type') =>
  findItem(list.length > 0 ? list : getAllSupportedDeviceTypeList(), kind, field);

export const parseDeviceTypeByKey = (key: RawDeviceType, list: Kinds = []): DeviceTypeItem =>
  findType(key, list, 'key') ?? OTHER_TYPE;

export const parseDeviceTypeByType = (type: RawDeviceType, list: Kinds = []): DeviceTypeItem =>
  findType(type, list, 'type') ?? OTHER_TYPE;

export const parseDeviceType = (kind: RawDeviceType, list: Kinds = []): DeviceTypeItem =>
  findType(kind, list, 'type') ?? parseDeviceTypeByKey(kind, list);

/**
 * Returns the type of a device that is opened in one of the native screens. Those are only for data loggers, so an
 * unknown type counts as one.
 */
export const parseDeviceTypeByType4Config = (type: RawDeviceType): DeviceTypeItem =>
  findType(type, [], 'type') ?? COLLECTOR;

export const getDeviceTypeDesc = (item: {title: MessageKey} | null = OTHER_TYPE): string =>
  item ? i18nt(item.title) : Constant.NO_DATA_SHOW;

export const parseDeviceTypeDesc = (kind: RawDeviceType): string => getDeviceTypeDesc(parseDeviceType(kind));

export const checkDeviceTypeIsEqual = (kind: RawDeviceType, item?: DeviceTypeItem | null): boolean =>
  parseDeviceType(kind).key === item?.key;

const isOneOf =
  (...items: DeviceTypeItem[]) =>
  (kind: RawDeviceType): boolean =>
    items.some(item => checkDeviceTypeIsEqual(kind, item));

export const checkDeviceTypeIsInverter = isOneOf(INVERTER);
export const checkDeviceTypeIsMicroInverter = isOneOf(MICRO_INVERTER);
export const checkDeviceIsGateway = isOneOf(COLLECTOR, DTU);
/** Whether devices of this type have a home page. The others only have a detail page. */
export const checkDeviceIsSupportHome = isOneOf(COLLECTOR, INVERTER, MICRO_INVERTER);

const hasNoMeasurements = isOneOf(COLLECTOR, DTU, REPEATER);
export const checkDeviceIsSupportChart = (kind: RawDeviceType): boolean => !hasNoMeasurements(kind);
