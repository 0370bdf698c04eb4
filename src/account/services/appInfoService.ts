/** Requests for announcements, documents, the list of data centres, and adverts. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectList, expectRecord, expectRecordWithLists, expectTexts} from '@/foundation/http/expectations';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import {getVersionName, getVersionNumber} from '@/foundation/platform/deviceInfo';
import type {Announcement, OnlineDocument} from '@/store/slices/common';

const {ANNOUNCEMENT, BACKYARD} = ApiConfig.NGINX;
const {CHANNEL_TYPE, PLATFORM_CODE, SYSTEM_NAME} = ApiConfig.SYSTEM;

/** Loads the current announcement. With `isToken`, it can also be one for this user only. */
export const getAnnouncementTips = ({
  channel = CHANNEL_TYPE,
  platformCode = PLATFORM_CODE,
  startTime = Date.now(),
  version = getVersionName(),
  lan = getLanguageCode4API(),
  isToken = false,
  ...handlers
}: ErrorHandlers & {
  channel?: string;
  platformCode?: string;
  startTime?: number;
  version?: string;
  lan?: string;
  isToken?: boolean;
} = {}) =>
  post(
    `${ANNOUNCEMENT}/announcement/content`,
    {channel, platformCode, startTime, version, lan},
    {...handlers, isAuth: isToken, expect: expectRecord<Announcement>},
  );

/** Loads the documents for a version of the application, or for all versions if `version` is empty. */
export const getDocList = ({
  channel = CHANNEL_TYPE,
  platformCode = PLATFORM_CODE,
  scene,
  version = getVersionName(),
  ...handlers
}: ErrorHandlers & {channel?: string; platformCode?: string; scene?: string; version?: string} = {}) =>
  get(
    `${ANNOUNCEMENT}/document/getDocList`,
    {channel, platformCode, scene, version},
    {...handlers, isAuth: false, expect: expectList<OnlineDocument>},
  );

/**
 * Returns the keys of the data centres that this build supports. The default timeout is only 3 seconds, because the
 * start-up waits for the response.
 */
export const getDataCenterInfo = (
  {
    system = SYSTEM_NAME,
    channel = CHANNEL_TYPE,
    innerVersion = getVersionNumber(),
    version = getVersionName(),
  }: {system?: string; channel?: string; innerVersion?: number | string; version?: string} = {},
  {timeout = 3000, ...handlers}: ErrorHandlers & {timeout?: number} = {},
) =>
  get(
    `${BACKYARD}/oem/system/center`,
    {system, channel, innerVersion, version},
    {...handlers, isAuth: false, timeout, expect: expectTexts},
  );

/** Fixed values that identify this application to the advert server. */
const advertParams = {
  platform: 146,
  position: 13,
  runtype: 16,
  channel: 60,
  softversion: 'quorvaneHomeV1.2.0',
  hardversion: 'Home_iOS_12',
};

export const requestAdList = () =>
  get('/advert/api/search', advertParams, {
    isAuth: false,
    hostKey: 'adPort',
    expect: expectRecordWithLists<{list: object[]}>('list'),
  });
