/** Whether the devices of a plant report, and whether it has alerts. A state that nobody knows is left out. */
import {PlantAlertStatusType, PlantCommStatusType, type PlantStatusItem} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';

export type PlantStates = {networkStatus?: string; warningStatus?: string};

export const plantStatesOf = ({networkStatus, warningStatus}: PlantStates): PlantStatusItem[] =>
  [itemOf(PlantCommStatusType, networkStatus), itemOf(PlantAlertStatusType, warningStatus)].filter(
    (state): state is PlantStatusItem => Boolean(state?.icon),
  );
