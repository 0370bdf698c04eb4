/** Names of plants as people have typed them, made fit for a single line. */
import {Constant} from '@/foundation/config/constant';

/** What is not a text passes unchanged. */
export const normalizePlantName = <Name>(name: Name): Name | string =>
  typeof name === 'string' ? name.replaceAll('\n', ' ').trim() : name;

/** For lists, where a plant without a name has to be called something. */
export const listedPlantName = (name: unknown): string =>
  normalizePlantName(String(name ?? '')) || Constant.NO_DATA_SHOW;
