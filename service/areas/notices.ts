/** What the service tells the application about itself: data centres, versions, announcements, documents. */
import {Refusal} from '../refusal';
import {bodyOf, originOf, routes, signedIn} from '../routes';
import {dataCentres} from '../world/world';

export const noticeRoutes = routes();

noticeRoutes.get('/backyard-s/oem/system/center', c => c.json(dataCentres));

noticeRoutes.get('/backyard-api-s/config/slide-verify/enable', c => c.json(false));

/** No announcement stands; tests put one here by a forced answer. */
noticeRoutes.post('/announcement-s/announcement/content', c => c.json({}));

const latest = {
  id: 1,
  version: '1.0.0',
  innerVersion: 1,
  upgradeType: 'NORMAL',
  appNoticeContentList: [{language: 'en', content: 'The first version.'}],
  downloadLink: '',
};

/** A build of the application makes itself known. Nobody counts them here. */
noticeRoutes.post('/announcement-s/app/upgrade/add-version', c => c.json({}));

/** Only a newer version has an id, and clients offer what has one. */
noticeRoutes.post('/announcement-s/app/upgrade/latest-version', async c => {
  const {innerVersion = 0} = await bodyOf<{innerVersion?: number}>(c);
  return c.json(latest.innerVersion > Number(innerVersion) ? latest : {version: latest.version});
});

const sceneTitles: Record<string, {zh: string; en: string}> = {
  wifiAP: {zh: '通过热点配置采集器', en: 'Setting up a data logger through its hotspot'},
  bluetoothManual: {zh: '通过蓝牙配置采集器', en: 'Setting up a data logger through Bluetooth'},
};

noticeRoutes.get('/announcement-s/document/getDocList', c => {
  const scenes = (c.req.query('scene') ?? '').split(',');
  return c.json(
    scenes.flatMap(scene =>
      Object.entries(sceneTitles[scene] ?? {}).map(([language, title]) => ({
        scene,
        language,
        title,
        url: `${originOf(c)}/documents/docs/share/manual-${language}`,
      })),
    ),
  );
});

noticeRoutes.get('/advert/api/search', c => c.json({list: []}));

/** What a phone has noted while it set up a data logger. Nobody reads it here. */
noticeRoutes.post('/backyard-s/wifi/config/add-log', async c => {
  signedIn(c);
  const records = await bodyOf<unknown[]>(c);
  if (!Array.isArray(records) || records.length > 80) throw new Refusal('PARAM_ERROR');
  return c.json({});
});
