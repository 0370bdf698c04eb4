/*
 * Maps the routes for a single device to screens that are imported on demand. Each of them names
 * `deviceId` in `oneFor`, so the screens have to be opened with that parameter.
 */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/** Routes of the screens that show or rename a single device. */
export const devicePageRoutes = {
  DeviceHomePage: {
    screen: lazyScreen(() => import('./DeviceHomePage').then(m => m.DeviceHomePage)),
    oneFor: 'deviceId',
    options: {headerShown: false},
  },
  DeviceDetailPage: {
    screen: lazyScreen(() => import('./DeviceDetailPage').then(m => m.DeviceDetailPage)),
    oneFor: 'deviceId',
  },
  PlantDeviceLinkInfo: {
    screen: lazyScreen(() => import('./connection/PlantDeviceLinkInfo').then(m => m.PlantDeviceLinkInfo)),
    oneFor: 'deviceId',
    // A function, so that the title is translated when the options are evaluated, not once at
    // import.
    options: () => ({title: i18nt('android_3_83')}),
  },
  EditDevicePage: {
    screen: lazyScreen(() => import('./edit/EditDevicePage').then(m => m.EditDevicePage)),
    oneFor: 'deviceId',
    options: () => ({title: i18nt('editdevicepage1_4')}),
  },
};
