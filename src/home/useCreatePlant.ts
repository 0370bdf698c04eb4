/** Opens the form for a new plant. Undefined for those who may not make one. */
import type {Navigation} from '@/common/navigation/rootStack';
import {unlessDemonstration} from '@/common/unlessDemonstration';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanAddPlant} from '@/rights/plantRights';
import {useAppSelector} from '@/store/hooks';

export function useCreatePlant(navigation: Pick<Navigation, 'navigate'>) {
  const isAllowed = useAppSelector(({permissionInfo: {accountType, codeList}}) =>
    checkIsCanAddPlant(accountType, codeList),
  );
  return isAllowed
    ? unlessDemonstration(() => navigateByMerge(navigation, 'PlantFormPage', {backTo: 'HomeCard'}))
    : undefined;
}
