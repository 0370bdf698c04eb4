import {ApiError} from '../apiError';
import {authenticate, createRouter, getServiceOrigin, parseJsonBody} from '../endpointHelpers';
import {dataCentres} from '../world/world';

/** Information for the application: data centres, versions, announcements and manuals. */
export const appInfoRoutes = createRouter();

appInfoRoutes.get('/backyard-s/oem/system/center', c => c.json(dataCentres));

appInfoRoutes.get('/backyard-api-s/config/slide-verify/enable', c => c.json(false));

/** The demonstration has no announcements. Tests that need one force the response. */
appInfoRoutes.post('/announcement-s/announcement/content', c => c.json({}));

const latestVersion = {
  id: 1,
  version: '1.0.0',
  innerVersion: 1,
  upgradeType: 'NORMAL',
  appNoticeContentList: [{language: 'en', content: 'The first version.'}],
  downloadLink: '',
};

/** Accepts the version of a client without storing it. */
appInfoRoutes.post('/announcement-s/app/upgrade/add-version', c => c.json({}));

/** Clients offer an update if the response has an `id`, so only a newer version has one. */
appInfoRoutes.post('/announcement-s/app/upgrade/latest-version', async c => {
  const {innerVersion = 0} = await parseJsonBody<{innerVersion?: number}>(c);
  return c.json(
    latestVersion.innerVersion > Number(innerVersion) ? latestVersion : {version: latestVersion.version},
  );
});

const sceneTitles: Record<string, {zh: string; en: string}> = {
  wifiAP: {zh: '通过热点配置采集器', en: 'Setting up a data logger through its hotspot'},
  bluetoothManual: {zh: '通过蓝牙配置采集器', en: 'Setting up a data logger through Bluetooth'},
};

appInfoRoutes.get('/announcement-s/document/getDocList', c => {
  const scenes = (c.req.query('scene') ?? '').split(',');
  return c.json(
    scenes.flatMap(scene =>
      Object.entries(sceneTitles[scene] ?? {}).map(([language, title]) => ({
        scene,
        language,
        title,
        url: `${getServiceOrigin(c)}/documents/docs/share/manual-${language}`,
      })),
    ),
  );
});

appInfoRoutes.get('/advert/api/search', c => c.json({list: []}));

/** Accepts the log that a phone records while it connects a data logger to Wi-Fi, without storing it. */
appInfoRoutes.post('/backyard-s/wifi/config/add-log', async c => {
  authenticate(c);
  const records = await parseJsonBody<unknown[]>(c);
  if (!Array.isArray(records) || records.length > 80) throw new ApiError('PARAM_ERROR');
  return c.json({});
});
