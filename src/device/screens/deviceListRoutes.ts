/*
 * Maps route names to screens that are imported on demand and to their header options. Where a
 * title is needed, the options are a function, so that the text is looked up when the options are
 * evaluated and not when this module loads.
 */
import {lazyScreen} from '@/common/navigation/lazyScreen';
import {i18nt} from '@/foundation/i18n/i18n';

/** Routes of the screens for finding devices, adding data loggers and configuring meters. */
export const deviceListRoutes = {
  DeviceSearchPage: {
    screen: lazyScreen(() => import('./DeviceSearchPage').then(m => m.DeviceSearchPage)),
    options: {headerShown: false},
  },
  DeviceTypePickerPage: {
    screen: lazyScreen(() => import('./DeviceTypePickerPage').then(m => m.DeviceTypePickerPage)),
    // The same page sends its result to the "Device" route, so it is not tied to the screen that
    // opened it.
    options: () => ({title: i18nt('plant_detail108')}),
  },
  MeterConfigPage: {
    screen: lazyScreen(() => import('./meter/MeterConfigPage').then(m => m.MeterConfigPage)),
    oneFor: 'deviceId',
    options: () => ({title: i18nt('plant153')}),
  },
  ScanPage: {
    screen: lazyScreen(() => import('./scan/ScanPage').then(m => m.ScanPage)),
    options: {headerShown: false},
  },
  InputSnPage: {
    screen: lazyScreen(() => import('./scan/InputSnPage').then(m => m.InputSnPage)),
    options: () => ({title: i18nt('inputsnpage_1')}),
  },
  SnHelpPage: {
    screen: lazyScreen(() => import('./scan/SnHelpPage').then(m => m.SnHelpPage)),
    options: () => ({title: i18nt('snhelppage_1')}),
  },
  LoggerAfterAddPage: {
    screen: lazyScreen(() => import('./logger/LoggerAfterAddPage').then(m => m.LoggerAfterAddPage)),
    // Turns off the swipe back but leaves the button on the left of the header as it is.
    options: () => ({title: i18nt('creat_plant71'), gestureEnabled: false}),
  },
  PlantAddSucessPage: {
    screen: lazyScreen(() => import('./logger/PlantAddSucessPage').then(m => m.PlantAddSucessPage)),
    // Here the left button of the header is removed as well. These options do not cover the back
    // button of Android.
    options: () => ({title: i18nt('creat_plant2'), gestureEnabled: false, headerLeft: () => null}),
  },
};
