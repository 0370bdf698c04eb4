/** The routes of the firmware pages. */
import {fetched} from '@/common/navigation/fetched';
import {i18nt} from '@/foundation/i18n/i18n';

export const firmwareRoutes = {
  FirmwareHomePage: {
    screen: fetched(() => import('./firmware/FirmwareHomePage').then(m => m.FirmwareHomePage)),
    oneFor: 'deviceId',
    options: {headerShown: false, gestureEnabled: false},
  },
  ChooseFirmWarePackagePage: {
    screen: fetched(() =>
      import('./firmware/ChooseFirmWarePackagePage').then(m => m.ChooseFirmWarePackagePage),
    ),
    options: () => ({
      title: i18nt('firmware_title_choose_package'),
      gestureEnabled: false,
    }),
  },
};
