import {accountRoutes} from './accounts';
import {alertRoutes} from './alerts';
import {cancellationRoutes} from './cancellation';
import {codeRoutes} from './codes';
import {deviceControlRoutes} from './deviceControl';
import {deviceListRoutes} from './deviceLists';
import {devicePageRoutes} from './devicePage';
import {firmwareRoutes} from './firmware';
import {loggerRoutes} from './loggers';
import {mapPageRoutes} from './mapPages';
import {mapRoutes} from './maps';
import {noticeRoutes} from './notices';
import {notificationRoutes} from './notifications';
import {organisationRoutes} from './organisations';
import {otherCentreRoutes} from './otherCentres';
import {overviewRoutes} from './overview';
import {pageRoutes} from './pages';
import {plantDeviceRoutes} from './plantDevices';
import {plantHistoryRoutes} from './plantHistory';
import {plantListRoutes} from './plantList';
import {plantPageRoutes} from './plantPage';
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
import {weatherRoutes} from './weather';

export const areas = [
  tokenRoutes,
  codeRoutes,
  registrationRoutes,
  accountRoutes,
  cancellationRoutes,
  otherCentreRoutes,
  organisationRoutes,
  relationRoutes,
  roleRoutes,
  plantListRoutes,
  tagRoutes,
  overviewRoutes,
  plantPageRoutes,
  plantPictureRoutes,
  plantHistoryRoutes,
  plantRoutes,
  deviceListRoutes,
  devicePageRoutes,
  loggerRoutes,
  plantDeviceRoutes,
  deviceControlRoutes,
  firmwareRoutes,
  selfCheckRoutes,
  alertRoutes,
  notificationRoutes,
  regionRoutes,
  weatherRoutes,
  noticeRoutes,
  uploadRoutes,
  mapRoutes,
  mapPageRoutes,
  pageRoutes,
];
