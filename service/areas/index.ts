/*
 * Gathers the route groups of the service's areas in one list, so that code which mounts them
 * needs a single import. The groups are created and filled in their own modules, and importing
 * those modules registers their handlers; nothing is added to them here.
 */
import {accountRoutes} from './accounts';
import {alertRoutes} from './alerts';
import {appInfoRoutes} from './appInfo';
import {cancellationRoutes} from './cancellation';
import {dataLoggerRoutes} from './dataLoggers';
import {deviceControlRoutes} from './deviceControl';
import {deviceDetailRoutes} from './deviceDetails';
import {deviceListRoutes} from './deviceLists';
import {firmwareRoutes} from './firmware';
import {mapPageRoutes} from './mapPages';
import {mapRoutes} from './maps';
import {notificationRoutes} from './notifications';
import {organisationRoutes} from './organisations';
import {otherDataCentreRoutes} from './otherDataCentre';
import {overviewRoutes} from './overview';
import {plantDetailRoutes} from './plantDetails';
import {plantDeviceRoutes} from './plantDevices';
import {plantHistoryRoutes} from './plantHistory';
import {plantListRoutes} from './plantList';
import {plantPictureRoutes} from './plantPictures';
import {plantRoutes} from './plants';
import {regionRoutes} from './regions';
import {registrationRoutes} from './registration';
import {relationRoutes} from './relations';
import {roleRoutes} from './roles';
import {selfCheckRoutes} from './selfCheck';
import {tagRoutes} from './tags';
import {tokenRoutes} from './tokens';
import {uploadRoutes} from './uploads';
import {verificationCodeRoutes} from './verificationCodes';
import {weatherRoutes} from './weather';
import {webPageRoutes} from './webPages';

/**
 * A group must be imported and also listed here to be part of the service through this list.
 * Handlers in Hono run in the order of registration, so when the list is mounted from top to
 * bottom and two groups match the same method and path, the earlier one answers. Check for such
 * overlaps before moving an entry.
 */
export const allRoutes = [
  tokenRoutes,
  verificationCodeRoutes,
  registrationRoutes,
  accountRoutes,
  cancellationRoutes,
  otherDataCentreRoutes,
  organisationRoutes,
  relationRoutes,
  roleRoutes,
  plantListRoutes,
  tagRoutes,
  overviewRoutes,
  plantDetailRoutes,
  plantPictureRoutes,
  plantHistoryRoutes,
  plantRoutes,
  deviceListRoutes,
  deviceDetailRoutes,
  dataLoggerRoutes,
  plantDeviceRoutes,
  deviceControlRoutes,
  firmwareRoutes,
  selfCheckRoutes,
  alertRoutes,
  notificationRoutes,
  regionRoutes,
  weatherRoutes,
  appInfoRoutes,
  uploadRoutes,
  mapRoutes,
  mapPageRoutes,
  webPageRoutes,
];
