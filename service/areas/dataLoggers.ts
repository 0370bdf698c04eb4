import {ApiError} from '../apiError';
import {findDeviceBySerialNumber} from '../deviceAccess';
import {authenticate, createRouter, type ServiceContext} from '../endpointHelpers';
import {getLastReportTime} from '../plantFilter';
import {deviceModels} from '../world/devices/deviceModels';
import {getKindBySerialNumber} from '../world/devices/devices';
import {DeviceState, getDeviceState} from '../world/devices/states';

/**
 * Endpoints with information about a device, usually a data logger, by its serial number. New devices do not belong to
 * a plant yet.
 */
export const dataLoggerRoutes = createRouter();

function describeConfiguration(c: ServiceContext) {
  authenticate(c);
  const deviceSn = c.req.param('sn') ?? '';
  const kind = getKindBySerialNumber(deviceSn);
  if (!kind) throw new ApiError('DEVICE_NOT_FOUND');
  const {type, model, hardware, firmware} = deviceModels[kind];
  const isLogger = kind === 'COLLECTOR';
  return c.json({
    deviceSn,
    deviceType: type,
    model,
    hardwareVersion: hardware,
    initFirmwareVersion: firmware,
    communicationMode: isLogger
      ? (findDeviceBySerialNumber(c, deviceSn)?.device.communicationMode ?? '2')
      : null,
    // How installers set up the data logger. 4: over Bluetooth, 1: over its own hotspot. In the demonstration,
    // every third serial number has Bluetooth.
    networkingConfig: isLogger ? (Number(deviceSn) % 3 === 0 ? 4 : 1) : null,
    wifiFrequency: isLogger ? '2.4G' : null,
    localCommMode: isLogger ? '1' : '',
  });
}

dataLoggerRoutes.get('/deviceConfig-s/mix/config/open/device/:sn', describeConfiguration);
dataLoggerRoutes.get('/deviceConfig-s/mix/config/device/:sn', describeConfiguration);

/** Returns when a data logger last reported, in epoch seconds, or 0 if it never has. */
dataLoggerRoutes.get('/device-s/device/deviceMsg/:sn', c => {
  authenticate(c);
  const found = findDeviceBySerialNumber(c, c.req.param('sn'));
  return c.json({lastDate: found ? getDeviceState(found.plant, found.device, getLastReportTime(c)).time : 0});
});

/**
 * Returns the status of a data logger's SIM card. 1: not activated, 2: normal, 3: overdue. Offline loggers have an
 * overdue card.
 */
dataLoggerRoutes.get('/sim/info-by-sn', c => {
  authenticate(c);
  const found = findDeviceBySerialNumber(c, c.req.query('sn') ?? '');
  if (!found) return c.json({showStatus: '1'});
  const {state} = getDeviceState(found.plant, found.device, getLastReportTime(c));
  return c.json({showStatus: state === DeviceState.offline ? '3' : '2'});
});
