/** Registers the installed version of the application, and loads the latest published one. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post, type ErrorHandlers} from '@/foundation/http/client';
import {expectRecord, type Expectation} from '@/foundation/http/expectations';
import {getVersionName, getVersionNumber} from '@/foundation/platform/deviceInfo';
import type {AppVersionRecord} from '@/store/slices/common';

/** The default of each field is the value of this installation. */
type InstalledVersion = {
  channel?: string;
  platform?: string;
  platformCode?: string;
  /** The build number. */
  innerVersion?: number | string;
  version?: string;
  type?: number;
};

const {CHANNEL_TYPE, PLATFORM_CODE, PLATFORM_NAME, APP_VERSION_UPGRADE_TYPE} = ApiConfig.SYSTEM;

/**
 * A default applies when a field is missing or `undefined`, but not when it is `null`. The version
 * getters run at each call that needs them, not when the module loads.
 */
const createVersionBody = ({
  channel = CHANNEL_TYPE,
  platform = PLATFORM_NAME,
  platformCode = PLATFORM_CODE,
  innerVersion = getVersionNumber(),
  version = getVersionName(),
  type = APP_VERSION_UPGRADE_TYPE,
}: InstalledVersion) => ({channel, platform, platformCode, innerVersion, version, type});

/**
 * The first call fixes the address and the expected answer; the function it returns sends the
 * request. That function separates the error handlers from the version fields, so they do not end
 * up in the body. Without an argument it describes this installation, and `{type: 2}` would
 * replace only the type.
 */
const createVersionRequest =
  <Body>(address: string, expect?: Expectation<Body>) =>
  ({errorHandler, fetchErrorHandler, ...version}: ErrorHandlers & InstalledVersion = {}) =>
    post(ApiConfig.NGINX.ANNOUNCEMENT + address, createVersionBody(version), {
      errorHandler,
      fetchErrorHandler,
      isAuth: false,
      expect,
    });

export const postAppVersionInfo = createVersionRequest('/app/upgrade/add-version');
export const checkAppVersionUpgrade = createVersionRequest(
  '/app/upgrade/latest-version',
  expectRecord<AppVersionRecord>,
);
