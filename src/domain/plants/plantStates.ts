import {PlantAlertStatusType, PlantCommStatusType, type PlantStatusItem} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';

export type PlantStates = {networkStatus?: string; warningStatus?: string};

/** Returns the icon and title of a plant's connection status and alert status. Unknown values are left out. */
export const plantStatesOf = ({networkStatus, warningStatus}: PlantStates): PlantStatusItem[] =>
  [itemOf(PlantCommStatusType, networkStatus), itemOf(PlantAlertStatusType, warningStatus)].filter(
    (state): state is PlantStatusItem => Boolean(state?.icon),
  );
