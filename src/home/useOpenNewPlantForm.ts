import type {Navigation} from '@/common/navigation/rootStack';
import {unlessDemoAccount} from '@/common/unlessDemoAccount';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkIsCanAddPlant} from '@/rights/plantRights';
import {useAppSelector} from '@/store/hooks';

/** Returns a function that opens the form for a new plant, or undefined if the account may not create plants. */
export function useOpenNewPlantForm(navigation: Pick<Navigation, 'navigate'>) {
  const isAllowed = useAppSelector(({permissionInfo: {accountType, codeList}}) =>
    checkIsCanAddPlant(accountType, codeList),
  );
  return isAllowed
    ? unlessDemoAccount(() => navigateByMerge(navigation, 'PlantFormPage', {backTo: 'HomeCard'}))
    : undefined;
}
