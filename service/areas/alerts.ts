/*
 * Answers queries about alerts, which `findAlerts` supplies for one plant and a window of time.
 * The two list endpoints gather alerts from the retention period up to the last report, then share
 * one function that filters, sorts and pages them. The detail endpoint searches the same period
 * for a single id, and the timelines turn the alerts of one day into separate report times.
 * Nothing here changes an alert.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {findDevice} from '../deviceAccess';
import {
  parseJsonBody,
  getRequestLanguage,
  matchesKeyword,
  getRequestedPage,
  createRouter,
  authenticate,
  type ServiceContext,
} from '../endpointHelpers';
import {getVisiblePlant, getVisiblePlants} from '../plantAccess';
import {getLastReportTime} from '../plantFilter';
import {findAlerts, alertRetentionSeconds, getPlantIdOfAlert, type Alert} from '../world/devices/alerts';
import {productIds} from '../world/devices/devices';
import {faultTypes} from '../world/devices/incidents';
import {toDayNumber, getStartOfDay} from '../world/energy/calendar';
import {secondsPerSample} from '../world/energy/flows';
import {getPlantLocation} from '../world/plants';
import {getAlertName} from '../world/texts';

/** Alerts of all plants, of one plant and of one device. */
export const alertRoutes = createRouter();

const {SYSTEM_ALERT_LIST, GLOBAL_ALERT_DETAIL, GLOBAL_DEVICE_ALERT, OWN_PLANT_ALERT} = PermissionType;

/**
 * The body of both list requests. Ids and the status may arrive as strings, so they are converted
 * with `Number` before they are compared.
 */
type AlertFilter = {
  language?: string;
  alertQueryName?: string;
  /** 0: ended, 1: active, -1: both. */
  status?: number | string;
  levelList?: number[];
  stationId?: number | string;
  plantIdList?: (number | string)[];
  deviceId?: number | string;
};

/**
 * An alert without an end is still active.
 */
const getStatus = ({to}: Alert) => (to === undefined ? 1 : 0);

const describeAlert = (alert: Alert, language: string) => {
  const {id, plant, device, fault, from, to} = alert;
  return {
    id,
    alertName: getAlertName(language, fault),
    level: fault.level,
    status: getStatus(alert),
    stationId: plant.id,
    stationName: plant.station.name,
    ruleId: fault.ruleId,
    deviceId: device.id,
    deviceSn: device.sn,
    deviceType: device.kind,
    alertTime: from,
    endTime: to ?? null,
    timezone: getPlantLocation(plant).zone,
  };
};

/**
 * Responds with one page of the alerts that match the filter, the newest first unless the query asks for ascending
 * order.
 */
function respondWithAlerts(c: ServiceContext, alerts: Alert[], filter: AlertFilter) {
  const {alertQueryName, status = -1, levelList} = filter;
  const language = getRequestLanguage(c, filter);
  // Anything but exactly `ASC`, including no parameter, means descending order.
  const sign = c.req.query('order.direction') === 'ASC' ? 1 : -1;
  // A missing or negative status and an empty list of levels let every alert through. The keyword
  // is compared with the alert name in the language of the request, so the same word can match in
  // one language and not in another. Alerts that start at the same time are ordered by id, which
  // keeps the order stable from page to page.
  const found = alerts
    .filter(
      alert =>
        (Number(status) < 0 || getStatus(alert) === Number(status)) &&
        (!levelList?.length || levelList.map(Number).includes(alert.fault.level)) &&
        matchesKeyword(
          alertQueryName,
          getAlertName(language, alert.fault),
          String(alert.plant.station.name),
          alert.device.sn,
        ),
    )
    .sort((one, other) => sign * (one.from - other.from || one.id - other.id));
  // Paging comes after the filter, so `total` counts the matches. Only the alerts of the requested
  // page are described.
  const {total, data} = getRequestedPage(c, found);
  return c.json({total, data: data.map(one => describeAlert(one, language))});
}

alertRoutes.post('/maintain-s/operating/station/alert', async c => {
  authenticate(c, SYSTEM_ALERT_LIST);
  const filter = await parseJsonBody<AlertFilter>(c);
  const now = getLastReportTime(c);
  // Merges both ways to name plants: `stationId` 5 and `plantIdList` ['7'] give [5, 7]. If both
  // are missing, the list is empty and stands for all visible plants.
  const plantIds = [filter.stationId ?? [], filter.plantIdList ?? []].flat().map(Number);
  // Starts from the plants that the caller may see, so the id of any other plant adds nothing to
  // the result and causes no error.
  const plants = getVisiblePlants(c, OWN_PLANT_ALERT).filter(
    ({id}) => !plantIds.length || plantIds.includes(id),
  );
  const alerts = plants.flatMap(plant => findAlerts(plant, now - alertRetentionSeconds, now));
  return respondWithAlerts(c, alerts, filter);
});

alertRoutes.post('/device-s/device-alert/list', async c => {
  authenticate(c, GLOBAL_DEVICE_ALERT);
  const filter = await parseJsonBody<AlertFilter>(c);
  const {plant, device} = findDevice(c, filter.deviceId);
  const now = getLastReportTime(c);
  // Alerts are found by plant, so those of its other devices have to be removed. The comparison is
  // by object, not by id.
  const alerts = findAlerts(plant, now - alertRetentionSeconds, now).filter(one => one.device === device);
  return respondWithAlerts(c, alerts, filter);
});

alertRoutes.get('/device-s/device-alert/detail/:id{\\d+}', c => {
  authenticate(c, GLOBAL_ALERT_DETAIL);
  const id = Number(c.req.param('id'));
  // The id of an alert is enough to tell its plant, so only one plant has to be searched, after
  // the check that the caller may see it.
  const plant = getVisiblePlant(c, getPlantIdOfAlert(id), OWN_PLANT_ALERT);
  const now = getLastReportTime(c);
  // An alert from before the retention period is not found here, even if its id was once valid,
  // and leads to `NOT_EXIST`.
  const alert = findAlerts(plant, now - alertRetentionSeconds, now).find(one => one.id === id);
  if (!alert) throw new ApiError('NOT_EXIST');
  const {device, fault, from, to} = alert;
  return c.json({
    stationName: plant.station.name,
    alertHistoryDto: {
      alertName: getAlertName(getRequestLanguage(c), fault),
      stationId: plant.id,
      ruleId: fault.ruleId,
      level: fault.level,
      status: getStatus(alert),
      alertStartTime: from,
      alertEndTime: to ?? null,
      customAlertConfigDisplayReason: [],
    },
    deviceDetailDto: {
      deviceId: device.id,
      productId: productIds[device.kind],
      siteId: plant.id,
      name: device.name,
      type: device.kind,
      deviceSn: device.sn,
    },
  });
});

/**
 * Returns the times at which a device reported a fault on one day, in epoch seconds. Devices report every five minutes
 * while a fault lasts.
 */
for (const path of ['/maintain-s/operating/alert/timeline', '/device-s/device/alert/timeline']) {
  alertRoutes.post(path, async c => {
    authenticate(c, GLOBAL_ALERT_DETAIL);
    const body = await parseJsonBody<{
      ruleId?: number | string;
      deviceId?: number | string;
      alertDay?: string;
    }>(c);
    const {plant, device} = findDevice(c, body.deviceId);
    // The day has the form YYYYMMDD: '20240305' gives the year 2024, month 3 and date 5, after the
    // skipped full match. Any other form gives an empty list, so `year` is undefined and the
    // request is refused.
    const [, year, month, date] = /^(\d{4})(\d\d)(\d\d)$/.exec(String(body.alertDay))?.map(Number) ?? [];
    if (!year) throw new ApiError('PARAM_ERROR');
    const day = toDayNumber(year, month, date);
    const {zone} = getPlantLocation(plant);
    const start = getStartOfDay(zone, day);
    // The end is the start of the next day in the zone of the plant, not 24 hours later, because a
    // day with a clock change is shorter or longer. For the current day it is the last report, so
    // no future times appear.
    const end = Math.min(getStartOfDay(zone, day + 1), getLastReportTime(c));
    const alerts = findAlerts(plant, start, end).filter(
      one => one.device === device && one.fault.ruleId === Number(body.ruleId),
    );
    return c.json(
      alerts.flatMap(({from, to = end}) => {
        // Cuts the alert to the day. One that began earlier counts from the start of the day, and
        // one that is still active lasts until `end`.
        const first = Math.max(from, start);
        // With 300 seconds per sample, an alert from 600 to 1500 seconds after the start of the
        // day gives a count of 3 and the times 600, 900 and 1200. The end itself is not a report.
        const count = Math.max(0, (Math.min(to, end) - first) / secondsPerSample);
        return Array.from({length: count}, (_, index) => first + index * secondsPerSample);
      }),
    );
  });
}

alertRoutes.post('/maintain-s/operating/station/alerting/rule-id-list', async c => {
  const {stationIds = []} = await parseJsonBody<{stationIds?: (number | string)[]}>(c);
  const now = getLastReportTime(c);
  return c.json(
    stationIds.map(stationId => {
      // The window of one second limits the search to alerts at the time of the last report.
      // Several alerts with the same rule give one id, because the set drops duplicates.
      const open = findAlerts(getVisiblePlant(c, stationId), now, now + 1);
      return {stationId, ruleIdList: [...new Set(open.map(({fault}) => fault.ruleId))]};
    }),
  );
});

/** Returns the rule ids of all alerts that only the manufacturer of the device can resolve. */
alertRoutes.get('/maintain-s/operating/ospra/alerting/rule-id-list', c => {
  authenticate(c);
  return c.json([faultTypes.leakage, faultTypes.insulation].map(({ruleId}) => String(ruleId)));
});
