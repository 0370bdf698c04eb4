/*
 * Serves what a client needs to show one device: basic facts and last values, series for a day's
 * charts, and the devices above and below it. A request is resolved by findDevice to a device and
 * its plant, and the helpers for state, readings and links work on that pair. The time from
 * reportedUntil goes into both the state and the day's readings. The last values follow from the
 * state, because its time selects the reading that describeValues then formats.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {describePlantDevice, findDevice, type Found} from '../deviceAccess';
import {reportedUntil} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, languageOf, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {versionOf} from '../world/devices/firmware';
import {models} from '../world/devices/models';
import {productIds, type DeviceKind} from '../world/devices/devices';
import {lastReading, measuresOf, readingsOf, type Measure, type Reading} from '../world/devices/readings';
import {stateOf} from '../world/devices/states';
import {dayOf} from '../world/energy/calendar';
import {rounded} from '../world/numbers';
import {placeOf} from '../world/plants';
import {parameterNameIn, textsIn} from '../world/texts';

/** Details of one device: measured values, charts and connected devices. */
export const devicePageRoutes = routes();

const {GLOBAL_DEVICE_DETAIL, GLOBAL_DEVICE_LINK} = PermissionType;

/**
 * Groups appear in this order behind the basic one, and a new category of measures needs an entry
 * here to be shown.
 */
const categories: Measure['category'][] = ['electric', 'energy', 'state'];

/**
 * A row of a group. All values are text, and value and orgValue carry the same one.
 */
type Field = {key: string; storageName: string; value: string; orgValue: string; unit: string};

/**
 * The nullish fallback keeps 0 and empty strings as they are; a plain "or" would show a reading of
 * 0 as '--'.
 */
const createField = (key: string, storageName: string, value: number | string | null, unit = ''): Field => {
  const text = String(value ?? '--');
  return {key, storageName, value: text, orgValue: text, unit};
};

/** Describes the last values of a device by category, after basic information such as the serial number. */
function describeValues({device}: Found, reading: Reading, firmware: string, language: string) {
  const {model} = models[device.kind];
  const texts = textsIn(language);
  const measures = measuresOf(device.kind);
  // Each measure lands in the group of its category and keeps the order of measuresOf within it.
  // Groups may come out empty here and are removed at the end.
  const groups = categories.map(category => ({
    name: texts.categories[category],
    tag: category,
    fieldList: measures
      .filter(one => one.category === category)
      .map(measure => {
        const value = rounded(measure.value(reading, device), 2);
        return createField(parameterNameIn(language, measure), measure.storageName, value, measure.unit);
      }),
  }));
  const basics = [
    createField(texts.parameters.serialNumber, 'SN1', device.sn),
    createField(texts.parameters.model, 'MODEL', model),
    createField(texts.parameters.firmware, 'VERSION', firmware),
  ];
  // The index is taken after filtering, so the numbers run from 1 without gaps. If only the state
  // group has fields besides basic, it gets 2 rather than 4.
  return [{name: texts.categories.basic, tag: 'basic', fieldList: basics}, ...groups]
    .filter(({fieldList}) => fieldList.length)
    .map((group, index) => ({...group, serialNumber: index + 1}));
}

// One handler is registered under three paths, so a change to the response reaches clients of all
// of them.
for (const path of ['v3/detail', 'v2/detail', 'detail']) {
  devicePageRoutes.post(`/device-s/device/${path}`, async c => {
    signedIn(c, GLOBAL_DEVICE_DETAIL);
    const body = await bodyOf<{deviceId?: number | string; language?: string}>(c);
    const found = findDevice(c, body.deviceId);
    const {plant, device} = found;
    // The time decides what follows: if it is 0 or missing, no reading is fetched and
    // paramCategoryList is empty, but state, product and parent are still sent.
    const {state, time} = stateOf(plant, device, reportedUntil(c));
    const reading = time ? lastReading(plant, device, time) : undefined;
    const firmware = versionOf(c.var.world.firmware, device, c.var.world.now());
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
      timeZone: placeOf(plant).zone,
      collectionTime: time,
      // With this value clients show an inverter in tables, with one row for each string or phase.
      configModule: JSON.stringify(device.kind === 'INVERTER' ? {admc: 1000} : {}),
      paramCategoryList: reading ? describeValues(found, reading, firmware, languageOf(c, body)) : [],
    });
  });
}

/**
 * Returns the parameters that charts can show for a product. With `queryType` 2 these are only energies, for charts
 * of several days.
 */
devicePageRoutes.get('/device-s/device/params', c => {
  signedIn(c);
  const {productId, queryType} = c.req.query();
  // Number makes the text of the query comparable with the numeric ids. An unknown or missing id
  // finds no kind, which leads to an empty list instead of an error.
  const kind = (Object.keys(productIds) as DeviceKind[]).find(one => productIds[one] === Number(productId));
  const measures = kind ? measuresOf(kind) : [];
  return c.json(
    measures
      .filter(({category}) => queryType !== '2' || category === 'energy')
      .map(measure => ({
        name: parameterNameIn(languageOf(c), measure),
        storageName: measure.storageName,
        unit: measure.unit,
      })),
  );
});

devicePageRoutes.get('/device-s/device/:id{\\d+}/stats/day', c => {
  signedIn(c, GLOBAL_DEVICE_DETAIL);
  const {plant, device} = findDevice(c, c.req.param('id'));
  // Takes four, two and two digits with at most one other character between them, such as 20240607
  // or 2024/06/07. A time after the date makes the match fail.
  const date = /^(\d{4})\D?(\d\d)\D?(\d\d)$/.exec(c.req.query('day') ?? '');
  if (!date) throw new Refusal('PARAM_ERROR');
  // Skips the whole match and keeps the three groups as numbers, so 2024/06/07 gives 2024, 6 and
  // 7.
  const [, year, month, day] = date.map(Number);
  const readings = readingsOf(plant, device, dayOf(year ?? 0, month, day), reportedUntil(c));
  // The value function is taken out of its measure and called on its own, so it must not depend on
  // "this". Each measure yields one entry per reading, in the order of the readings.
  return c.json(
    measuresOf(device.kind).map(({storageName, unit, value}) => ({
      storageName,
      unit,
      detailList: readings.map(reading => ({
        collectionTime: reading.time,
        value: String(rounded(value(reading, device), 2)),
      })),
    })),
  );
});

/** Describes a device with all devices that report through it, as a tree. */
function describeDeviceTree(c: ServiceContext, {plant, device}: Found): object {
  // State is worked out anew for each device in the tree, so a parent and its children can differ
  // in state and time. Parent links must not form a cycle, or the recursion would not end.
  const {state, time} = stateOf(plant, device, reportedUntil(c));
  return {
    deviceId: device.id,
    sn: device.sn,
    deviceName: device.name,
    deviceType: device.kind,
    deviceState: state,
    collectionTime: time,
    timeZone: placeOf(plant).zone,
    childList: plant.devices
      .filter(({parentId}) => parentId === device.id)
      .map(child => describeDeviceTree(c, {plant, device: child})),
  };
}

/**
 * Searches the same plant only, so the plant can be passed on with the parent. Without a match the
 * result is undefined.
 */
const findParent = ({plant, device}: Found): Found | undefined => {
  const parent = plant.devices.find(({id}) => id === device.parentId);
  return parent && {plant, device: parent};
};

/**
 * Returns the device through which a device reports, as a tree with all devices below it. A data logger reports
 * directly and is itself the top of its tree.
 */
devicePageRoutes.get('/device-s/device/get-communication/:id{\\d+}', c => {
  signedIn(c, GLOBAL_DEVICE_LINK);
  const found = findDevice(c, c.req.param('id'));
  // Without a parent the requested device becomes the top. The client gets an array with a single
  // tree in either case.
  return c.json([describeDeviceTree(c, findParent(found) ?? found)]);
});

devicePageRoutes.get('/device-s/device/:siteId{\\d+}/:id{\\d+}/parent', c => {
  const parent = findParent(findDevice(c, c.req.param('id')));
  // A device without a parent is answered with an empty object, not with an error.
  return c.json(parent ? describePlantDevice(c, parent) : {});
});

devicePageRoutes.get('/device-s/device/:siteId{\\d+}/:id{\\d+}/child', c => {
  const {plant, device} = findDevice(c, c.req.param('id'));
  // Compares with the id of the requested device, so grandchildren are not included. The total
  // covers these children, while data holds one page of them.
  const children = plant.devices.filter(({parentId}) => parentId === device.id);
  const {total, data} = pageOf(c, children);
  return c.json({total, data: data.map(child => describePlantDevice(c, {plant, device: child}))});
});

/**
 * Both conditions must hold: an inverter whose since is not set yet counts as not controllable,
 * and so does any other kind of device.
 */
const isControllable = ({device}: Found) => device.kind === 'INVERTER' && !!device.since;

devicePageRoutes.get('/order-s/order/manager/get-device-code/:productId/:id{\\d+}', c =>
  c.json({supportControl: isControllable(findDevice(c, c.req.param('id')))}),
);
