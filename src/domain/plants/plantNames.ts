import {Constant} from '@/foundation/config/constant';

/** Puts a plant's name on one line. Other values than texts are returned unchanged. */
export const normalizePlantName = <Name>(name: Name): Name | string =>
  typeof name === 'string' ? name.replaceAll('\n', ' ').trim() : name;

/** Returns a plant's name for a list, or "--" if it has none. */
export const getPlantDisplayName = (name: unknown): string =>
  normalizePlantName(String(name ?? '')) || Constant.NO_DATA_SHOW;
