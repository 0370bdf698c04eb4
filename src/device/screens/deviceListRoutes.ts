import {fetched} from '@/common/navigation/fetched';
import {i18nt} from '@/foundation/i18n/i18n';

/** Routes of the screens for finding devices, adding data loggers and configuring meters. */
export const deviceListRoutes = {
  DeviceSearchPage: {
    screen: fetched(() => import('./DeviceSearchPage').then(m => m.DeviceSearchPage)),
    options: {headerShown: false},
  },
  DeviceTypePickerPage: {
    screen: fetched(() => import('./DeviceTypePickerPage').then(m => m.DeviceTypePickerPage)),
    options: () => ({title: i18nt('plant_detail108')}),
  },
  MeterConfigPage: {
    screen: fetched(() => import('./meter/MeterConfigPage').then(m => m.MeterConfigPage)),
    oneFor: 'deviceId',
    options: () => ({title: i18nt('plant153')}),
  },
  ScanPage: {
    screen: fetched(() => import('./scan/ScanPage').then(m => m.ScanPage)),
    options: {headerShown: false},
  },
  InputSnPage: {
    screen: fetched(() => import('./scan/InputSnPage').then(m => m.InputSnPage)),
    options: () => ({title: i18nt('inputsnpage_1')}),
  },
  SnHelpPage: {
    screen: fetched(() => import('./scan/SnHelpPage').then(m => m.SnHelpPage)),
    options: () => ({title: i18nt('snhelppage_1')}),
  },
  LoggerAfterAddPage: {
    screen: fetched(() => import('./logger/LoggerAfterAddPage').then(m => m.LoggerAfterAddPage)),
    options: () => ({title: i18nt('creat_plant71'), gestureEnabled: false}),
  },
  PlantAddSucessPage: {
    screen: fetched(() => import('./logger/PlantAddSucessPage').then(m => m.PlantAddSucessPage)),
    options: () => ({title: i18nt('creat_plant2'), gestureEnabled: false, headerLeft: () => null}),
  },
};
