/** Data loggers by their serial numbers, as installers read them from the label: in a plant or fresh from the box. */
import {findBySerialNumber} from '../deviceAccess';
import {reportedUntil} from '../plantFilter';
import {Refusal} from '../refusal';
import {routes, signedIn, type ServiceContext} from '../routes';
import {kindOfSerialNumber} from '../world/devices/devices';
import {models} from '../world/devices/models';
import {DeviceState, stateOf} from '../world/devices/states';

export const loggerRoutes = routes();

function describeConfiguration(c: ServiceContext) {
  signedIn(c);
  const deviceSn = c.req.param('sn') ?? '';
  const kind = kindOfSerialNumber(deviceSn);
  if (!kind) throw new Refusal('DEVICE_NOT_FOUND');
  const {type, model, hardware, firmware} = models[kind];
  const isLogger = kind === 'COLLECTOR';
  return c.json({
    deviceSn,
    deviceType: type,
    model,
    hardwareVersion: hardware,
    initFirmwareVersion: firmware,
    communicationMode: isLogger ? (findBySerialNumber(c, deviceSn)?.device.communicationMode ?? '2') : null,
    // One logger in three is set up over Bluetooth, the others over their hotspot.
    networkingConfig: isLogger ? (Number(deviceSn) % 3 === 0 ? 4 : 1) : null,
    wifiFrequency: isLogger ? '2.4G' : null,
    localCommMode: isLogger ? '1' : '',
  });
}

loggerRoutes.get('/deviceConfig-s/mix/config/open/device/:sn', describeConfiguration);
loggerRoutes.get('/deviceConfig-s/mix/config/device/:sn', describeConfiguration);

/** When a logger was last heard, in epoch seconds; 0 for one that never has been. */
loggerRoutes.get('/device-s/device/deviceMsg/:sn', c => {
  signedIn(c);
  const found = findBySerialNumber(c, c.req.param('sn'));
  return c.json({lastDate: found ? stateOf(found.plant, found.device, reportedUntil(c)).time : 0});
});

/** SIM cards: normal (2) or, where a logger has fallen silent, out of credit (3). */
loggerRoutes.get('/sim/info-by-sn', c => {
  signedIn(c);
  const found = findBySerialNumber(c, c.req.query('sn') ?? '');
  if (!found) return c.json({showStatus: '1'});
  const {state} = stateOf(found.plant, found.device, reportedUntil(c));
  return c.json({showStatus: state === DeviceState.offline ? '3' : '2'});
});
