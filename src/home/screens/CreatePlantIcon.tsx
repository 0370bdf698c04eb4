/** Leads from the header of a home tab to the form for a new plant, where the account may make one. */
import {HeaderIcon} from '@/common/navigation/HeaderIcon';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {useCreatePlant} from '@/home/useCreatePlant';

export function CreatePlantIcon({navigation}: {navigation: Navigation}) {
  const createPlant = useCreatePlant(navigation);
  return (
    createPlant && <HeaderIcon icon="create-station" label={i18nt('plant_create')} onPress={createPlant} />
  );
}
