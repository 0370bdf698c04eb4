/** The routes of the firmware pages. */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/**
 * Each entry pairs a page with its header options. The `import()` stands inside a function, so
 * defining the routes does not load the pages.
 */
export const firmwareRoutes = {
  FirmwareHomePage: {
    screen: lazyScreen(() => import('./firmware/FirmwareHomePage').then(m => m.FirmwareHomePage)),
    oneFor: 'deviceId',
    options: {headerShown: false, gestureEnabled: false},
  },
  ChooseFirmWarePackagePage: {
    screen: lazyScreen(() =>
      import('./firmware/ChooseFirmWarePackagePage').then(m => m.ChooseFirmWarePackagePage),
    ),
    // A function, so that the title is looked up when the options are requested and not once when
    // this module loads.
    options: () => ({
      title: i18nt('firmware_title_choose_package'),
      gestureEnabled: false,
    }),
  },
};
