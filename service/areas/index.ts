/** Every area of the service. */
import {accountRoutes} from './accounts';
import {cancellationRoutes} from './cancellation';
import {codeRoutes} from './codes';
import {mapRoutes} from './maps';
import {noticeRoutes} from './notices';
import {organisationRoutes} from './organisations';
import {otherCentreRoutes} from './otherCentres';
import {pageRoutes} from './pages';
import {plantRoutes} from './plants';
import {regionRoutes} from './regions';
import {registrationRoutes} from './registration';
import {relationRoutes} from './relations';
import {roleRoutes} from './roles';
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
  plantRoutes,
  regionRoutes,
  weatherRoutes,
  noticeRoutes,
  uploadRoutes,
  mapRoutes,
  pageRoutes,
];
