import {PlantAlertStatusType, PlantCommStatusType, type PlantStatusItem} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';

export type PlantStatusFields = {networkStatus?: string; warningStatus?: string};

/** Returns the icon and title of a plant's connection status and alert status. Skips unknown ones. */
export const getPlantStatusItems = ({networkStatus, warningStatus}: PlantStatusFields): PlantStatusItem[] =>
  [findItem(PlantCommStatusType, networkStatus), findItem(PlantAlertStatusType, warningStatus)].filter(
    (state): state is PlantStatusItem => Boolean(state?.icon),
  );
