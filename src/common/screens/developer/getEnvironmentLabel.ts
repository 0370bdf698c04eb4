import {DataCenter} from '@/foundation/config/dataCenters';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {getDefaultDataCenter} from '@/foundation/storage/dataCenter';

/** Returns the names of the environment and the data centre, such as "Test___International". */
export function getEnvironmentLabel(environmentTitle: string, dataCenterKey: string): string {
  const known = findItem(DataCenter, dataCenterKey);
  return `${environmentTitle}___${i18nt((known ?? getDefaultDataCenter()).name)}`;
}
