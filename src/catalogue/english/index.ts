/** The English table, in the order that all languages keep. It is whole: what another language lacks shows in English. */
import {batteryFaults} from './batteryFaults';
import {firmwareUpdate} from './firmwareUpdate';
import {homeAndMonitoring} from './homeAndMonitoring';
import {organisationAndPermissions} from './organisationAndPermissions';
import {plantAndDevicePages} from './plantAndDevicePages';
import {plantChartSeries} from './plantChartSeries';
import {plantFormAndAlerts} from './plantFormAndAlerts';
import {serviceErrors} from './serviceErrors';
import {signInAndAccount} from './signInAndAccount';

export const english = {
  ...serviceErrors,
  ...signInAndAccount,
  ...plantAndDevicePages,
  ...plantChartSeries,
  ...homeAndMonitoring,
  ...plantFormAndAlerts,
  ...organisationAndPermissions,
  ...firmwareUpdate,
  ...batteryFaults,
};
