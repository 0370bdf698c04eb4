/** The Catalan table. What it lacks shows in English. */
import type {MessageTable} from '@/catalogue/messageTable';
import {batteryFaults} from './batteryFaults';
import {firmwareUpdate} from './firmwareUpdate';
import {homeAndMonitoring} from './homeAndMonitoring';
import {organisationAndPermissions} from './organisationAndPermissions';
import {plantAndDevicePages} from './plantAndDevicePages';
import {plantChartSeries} from './plantChartSeries';
import {plantFormAndAlerts} from './plantFormAndAlerts';
import {serviceErrors} from './serviceErrors';
import {signInAndAccount} from './signInAndAccount';

/**
 * Gathers the nine Catalan tables in the same order as the English list, so a table added or moved
 * there needs the same place here. They stay separate objects: if two held the same key,
 * `findText` run over this list would return the text of the earlier one, for example
 * `serviceErrors` before `batteryFaults`.
 */
export const messages: readonly MessageTable[] = [
  serviceErrors,
  signInAndAccount,
  plantAndDevicePages,
  plantChartSeries,
  homeAndMonitoring,
  plantFormAndAlerts,
  organisationAndPermissions,
  firmwareUpdate,
  batteryFaults,
];
