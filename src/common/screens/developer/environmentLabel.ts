import {DataCenter} from '@/foundation/config/dataCenters';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {getDefaultDataCenter} from '@/foundation/storage/dataCenter';

/** Returns the names of the environment and the data centre, such as "Test___International". */
export function environmentLabel(environmentTitle: string, dataCenterKey: string): string {
  const known = itemOf(DataCenter, dataCenterKey);
  return `${environmentTitle}___${i18nt((known ?? getDefaultDataCenter()).name)}`;
}
