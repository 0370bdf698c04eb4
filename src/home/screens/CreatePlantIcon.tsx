import {HeaderIcon} from '@/common/navigation/HeaderIcon';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {useCreatePlant} from '@/home/useCreatePlant';

/**
 * A button in the header of a home tab that opens the form for a new plant. Hidden if the account may not create
 * plants.
 */
export function CreatePlantIcon({navigation}: {navigation: Navigation}) {
  const createPlant = useCreatePlant(navigation);
  return (
    createPlant && <HeaderIcon icon="create-station" label={i18nt('plant_create')} onPress={createPlant} />
  );
}
