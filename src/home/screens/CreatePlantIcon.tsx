import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {useOpenNewPlantForm} from '@/home/useOpenNewPlantForm';

/**
 * A button in the header of a home tab that opens the form for a new plant. Hidden if the account may not create
 * plants.
 */
export function CreatePlantIcon({navigation}: {navigation: Navigation}) {
  const createPlant = useOpenNewPlantForm(navigation);
  return (
    createPlant && (
      <HeaderIconButton icon="create-station" label={i18nt('plant_create')} onPress={createPlant} />
    )
  );
}
