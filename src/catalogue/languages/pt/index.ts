/** The Portuguese message tables. Texts that they lack are shown in English. */
export {serviceErrors} from './serviceErrors';
export {signInAndAccount} from './signInAndAccount';
export {plantAndDevicePages} from './plantAndDevicePages';
export {plantChartSeries} from './plantChartSeries';
export {homeAndMonitoring} from './homeAndMonitoring';
export {plantFormAndAlerts} from './plantFormAndAlerts';
export {organisationAndPermissions} from './organisationAndPermissions';
export {firmwareUpdate} from './firmwareUpdate';
export {batteryFaults} from './batteryFaults';
