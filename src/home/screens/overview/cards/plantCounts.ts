/** The plant counts on the overview, such as the number of plants with alerts. */
import type {MessageKey} from '@/catalogue';
import type {PlantStatusKey} from '@/store/records/plantListDefaults';
import type {PlantStatusBriefing} from '@/store/slices/home';
import {ColorPalette} from '@/theme/palette';
import type {IconName} from '@/ui/icons/Icon';

/** The name of a count in the response of the service. */
export type PlantCountName = keyof PlantStatusBriefing;

export type PlantCountItem = {
  status: PlantCountName;
  title: MessageKey;
  icon: IconName;
  iconColor: string;
  color: string;
};

const {fF36250: red} = ColorPalette;
const orange = '#FB9C2B';

/** The counts below the total, in their order on the card. */
export const plantCountItems: readonly PlantCountItem[] = [
  {
    status: 'alertAlerting',
    title: 'plant_alert27',
    icon: 'youbaojing',
    iconColor: ColorPalette.plant_alerting_color,
    color: red,
  },
  {
    status: 'communicationAllOffline',
    title: 'plant_comm_status_3',
    icon: 'off-line',
    iconColor: ColorPalette.plant_all_offline_color,
    color: red,
  },
  {
    status: 'communicationPartialOffline',
    title: 'plant_comm_status_4',
    icon: 'a-Partiallyoffline',
    iconColor: ColorPalette.plant_partial_offline_color,
    color: orange,
  },
  {
    status: 'communicationNoDevice',
    title: 'reducer_home_357_1_6',
    icon: 'jiruzhong',
    iconColor: ColorPalette.plant_no_device_color,
    color: orange,
  },
];

/** When the user presses a count, the plant list opens, filtered by this status. */
export const plantListStatusByCount: Record<PlantCountName, PlantStatusKey> = {
  total: 'all',
  alertAlerting: 'alert',
  communicationAllOffline: 'allOffline',
  communicationPartialOffline: 'partlyOffline',
  communicationNoDevice: 'building',
};
