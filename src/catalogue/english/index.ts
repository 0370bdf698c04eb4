/**
 * The English tables, in the order that all languages keep. They are whole: what another language lacks shows in
 * English. Nobody puts them into one record, which with its 2,000 texts would take longer than to draw a page.
 */
import {batteryFaults} from './batteryFaults';
import {firmwareUpdate} from './firmwareUpdate';
import {homeAndMonitoring} from './homeAndMonitoring';
import {organisationAndPermissions} from './organisationAndPermissions';
import {plantAndDevicePages} from './plantAndDevicePages';
import {plantChartSeries} from './plantChartSeries';
import {plantFormAndAlerts} from './plantFormAndAlerts';
import {serviceErrors} from './serviceErrors';
import {signInAndAccount} from './signInAndAccount';

export const english = [
  serviceErrors,
  signInAndAccount,
  plantAndDevicePages,
  plantChartSeries,
  homeAndMonitoring,
  plantFormAndAlerts,
  organisationAndPermissions,
  firmwareUpdate,
  batteryFaults,
] as const;
