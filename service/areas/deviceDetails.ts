/*
 * Answers requests about a single device: its last values, its readings on one day, the parameters
 * charts can offer, and its links to other devices. Handlers for a given device start with
 * findDevice, which supplies the device with its plant, since state, readings and links are worked
 * out from that pair. State and day readings both receive the time from getLastReportTime. Links
 * are stored as a parentId on each device, so parents, children and trees are found by searching
 * plant.devices.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {describePlantDevice, findDevice, type DeviceWithPlant} from '../deviceAccess';
import {getLastReportTime} from '../plantFilter';
import {ApiError} from '../apiError';
import {
  parseJsonBody,
  getRequestLanguage,
  getRequestedPage,
  createRouter,
  authenticate,
  type ServiceContext,
} from '../endpointHelpers';
import {getFirmwareVersion} from '../world/devices/firmware';
import {deviceModels} from '../world/devices/deviceModels';
import {productIds, type DeviceKind} from '../world/devices/devices';
import {
  getLastReading,
  getMeasuredParameters,
  calculateReadings,
  type MeasuredParameter,
  type Reading,
} from '../world/devices/readings';
import {getDeviceState} from '../world/devices/states';
import {toDayNumber} from '../world/energy/calendar';
import {roundOrNull} from '../world/numbers';
import {getPlantLocation} from '../world/plants';
import {getParameterName, getServiceTexts} from '../world/texts';

/** Details of one device: measured values, charts and connected devices. */
export const deviceDetailRoutes = createRouter();

const {GLOBAL_DEVICE_DETAIL, GLOBAL_DEVICE_LINK} = PermissionType;

/**
 * The order here is the order of the groups in the response, after the basic one. A parameter
 * whose category is not listed would be left out of the details.
 */
const categories: MeasuredParameter['category'][] = ['electric', 'energy', 'state'];

type Field = {key: string; storageName: string; value: string; orgValue: string; unit: string};

/**
 * Only null and undefined become '--'. A reading of 0 shows as '0', and an empty string stays
 * empty.
 */
const createField = (key: string, storageName: string, value: number | string | null, unit = ''): Field => {
  const text = String(value ?? '--');
  return {key, storageName, value: text, orgValue: text, unit};
};

/**
 * Returns the last values of a device, grouped by category. The first group contains basic information, such as the
 * serial number.
 */
function describeValues({device}: DeviceWithPlant, reading: Reading, firmware: string, language: string) {
  const {model} = deviceModels[device.kind];
  const texts = getServiceTexts(language);
  const measures = getMeasuredParameters(device.kind);
  const groups = categories.map(category => ({
    name: texts.categories[category],
    tag: category,
    fieldList: measures
      .filter(one => one.category === category)
      .map(measure => {
        // The value must still be a number or null here: createField turns null into '--' and does
        // no rounding itself.
        const value = roundOrNull(measure.value(reading, device), 2);
        return createField(getParameterName(language, measure), measure.storageName, value, measure.unit);
      }),
  }));
  const basics = [
    createField(texts.parameters.serialNumber, 'SN1', device.sn),
    createField(texts.parameters.model, 'MODEL', model),
    createField(texts.parameters.firmware, 'VERSION', firmware),
  ];
  // Empty groups are removed before numbering, so serialNumber has no gaps. For a device with
  // energy and state parameters but no electric ones, basic gets 1, energy 2 and state 3;
  // numbering first would give 1, 3 and 4.
  return [{name: texts.categories.basic, tag: 'basic', fieldList: basics}, ...groups]
    .filter(({fieldList}) => fieldList.length)
    .map((group, index) => ({...group, serialNumber: index + 1}));
}

for (const path of ['v3/detail', 'v2/detail', 'detail']) {
  deviceDetailRoutes.post(`/device-s/device/${path}`, async c => {
    authenticate(c, GLOBAL_DEVICE_DETAIL);
    const body = await parseJsonBody<{deviceId?: number | string; language?: string}>(c);
    const found = findDevice(c, body.deviceId);
    const {plant, device} = found;
    const {state, time} = getDeviceState(plant, device, getLastReportTime(c));
    // Without a report time there is no reading to look up. The response then has an empty
    // paramCategoryList, without even the basic group, while its other fields are still filled.
    const reading = time ? getLastReading(plant, device, time) : undefined;
    const firmware = getFirmwareVersion(c.var.world.firmware, device, c.var.world.now());
    return c.json({
      deviceId: device.id,
      deviceSn: device.sn,
      name: device.name,
      type: device.kind,
      deviceState: state,
      productId: productIds[device.kind],
      siteId: plant.id,
      parDeviceId: device.parentId,
      parDeviceSn: plant.devices.find(({id}) => id === device.parentId)?.sn ?? null,
      timeZone: getPlantLocation(plant).zone,
      collectionTime: time,
      // `admc` makes clients show the values of an inverter in tables, with one row for each string or phase.
      configModule: JSON.stringify(device.kind === 'INVERTER' ? {admc: 1000} : {}),
      paramCategoryList: reading ? describeValues(found, reading, firmware, getRequestLanguage(c, body)) : [],
    });
  });
}

/**
 * Returns the parameters that charts can show for a product. For charts of several days, `queryType` is 2, and the
 * response only contains energies.
 */
deviceDetailRoutes.get('/device-s/device/params', c => {
  authenticate(c);
  const {productId, queryType} = c.req.query();
  // productIds leads from kind to id, so the search runs backwards over its keys. A missing
  // productId becomes NaN, which equals no id, and the response is an empty list.
  const kind = (Object.keys(productIds) as DeviceKind[]).find(one => productIds[one] === Number(productId));
  const measures = kind ? getMeasuredParameters(kind) : [];
  return c.json(
    measures
      .filter(({category}) => queryType !== '2' || category === 'energy')
      .map(measure => ({
        name: getParameterName(getRequestLanguage(c), measure),
        storageName: measure.storageName,
        unit: measure.unit,
      })),
  );
});

deviceDetailRoutes.get('/device-s/device/:id{\\d+}/stats/day', c => {
  authenticate(c, GLOBAL_DEVICE_DETAIL);
  const {plant, device} = findDevice(c, c.req.param('id'));
  // The separators may be any single non-digit or absent, but month and day need two digits:
  // 20240315 and 2024-03-15 match, 2024-3-15 does not. A missing day is refused in the same way.
  const date = /^(\d{4})\D?(\d\d)\D?(\d\d)$/.exec(c.req.query('day') ?? '');
  if (!date) throw new ApiError('PARAM_ERROR');
  // The first element is the whole match and is skipped. For 2024-03-15 the rest gives 2024, 3 and
  // 15, so months count from 1.
  const [, year, month, day] = date.map(Number);
  // Calculated once and shared by all parameters, so their series have the same times in the same
  // order.
  const readings = calculateReadings(plant, device, toDayNumber(year ?? 0, month, day), getLastReportTime(c));
  return c.json(
    getMeasuredParameters(device.kind).map(({storageName, unit, value}) => ({
      storageName,
      unit,
      detailList: readings.map(reading => ({
        collectionTime: reading.time,
        value: String(roundOrNull(value(reading, device), 2)),
      })),
    })),
  );
});

/** Describes a device with all devices that report through it, as a tree. */
function describeDeviceTree(c: ServiceContext, {plant, device}: DeviceWithPlant): object {
  // The recursion ends at devices that no other device names as its parent. It relies on parent
  // links without cycles, since a device that is its own ancestor would never finish.
  const {state, time} = getDeviceState(plant, device, getLastReportTime(c));
  return {
    deviceId: device.id,
    sn: device.sn,
    deviceName: device.name,
    deviceType: device.kind,
    deviceState: state,
    collectionTime: time,
    timeZone: getPlantLocation(plant).zone,
    childList: plant.devices
      .filter(({parentId}) => parentId === device.id)
      .map(child => describeDeviceTree(c, {plant, device: child})),
  };
}

/**
 * The result is undefined both without a parentId and when no device of the plant has that id.
 * Callers choose their own fallback.
 */
const findParent = ({plant, device}: DeviceWithPlant): DeviceWithPlant | undefined => {
  const parent = plant.devices.find(({id}) => id === device.parentId);
  return parent && {plant, device: parent};
};

/**
 * Returns a tree of devices. Its top is the device through which the requested one reports, such as the data logger of
 * an inverter. A data logger is itself the top of its tree.
 */
deviceDetailRoutes.get('/device-s/device/get-communication/:id{\\d+}', c => {
  authenticate(c, GLOBAL_DEVICE_LINK);
  const found = findDevice(c, c.req.param('id'));
  // This climbs one level at most. For an inverter below a data logger, the tree therefore also
  // contains the other devices of that logger.
  return c.json([describeDeviceTree(c, findParent(found) ?? found)]);
});

deviceDetailRoutes.get('/device-s/device/:siteId{\\d+}/:id{\\d+}/parent', c => {
  const parent = findParent(findDevice(c, c.req.param('id')));
  return c.json(parent ? describePlantDevice(c, parent) : {});
});

// Lists direct children, not devices further down. Descriptions are made after paging, so just for
// the devices on the requested page.
deviceDetailRoutes.get('/device-s/device/:siteId{\\d+}/:id{\\d+}/child', c => {
  const {plant, device} = findDevice(c, c.req.param('id'));
  const children = plant.devices.filter(({parentId}) => parentId === device.id);
  const {total, data} = getRequestedPage(c, children);
  return c.json({total, data: data.map(child => describePlantDevice(c, {plant, device: child}))});
});

/**
 * The double negation turns the activation value into a real boolean for the response.
 */
const isControllable = ({device}: DeviceWithPlant) => device.kind === 'INVERTER' && !!device.since;

deviceDetailRoutes.get('/order-s/order/manager/get-device-code/:productId/:id{\\d+}', c =>
  c.json({supportControl: isControllable(findDevice(c, c.req.param('id')))}),
);
