/** The versions of the application: which one is installed here, and which one has been published. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post, type ErrorHandlers} from '@/foundation/http/client';
import {recordOf, type Expectation} from '@/foundation/http/expectations';
import {getVersionName, getVersionNumber} from '@/foundation/platform/deviceInfo';
import type {AppVersionRecord} from '@/store/slices/common';

/** An installed version, as it is registered and compared. */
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

const installedVersion = ({
  channel = CHANNEL_TYPE,
  platform = PLATFORM_NAME,
  platformCode = PLATFORM_CODE,
  innerVersion = getVersionNumber(),
  version = getVersionName(),
  type = APP_VERSION_UPGRADE_TYPE,
}: InstalledVersion) => ({channel, platform, platformCode, innerVersion, version, type});

const sendVersion =
  <Answer>(address: string, expect?: Expectation<Answer>) =>
  ({errorHandler, fetchErrorHandler, ...version}: ErrorHandlers & InstalledVersion = {}) =>
    post(ApiConfig.NGINX.ANNOUNCEMENT + address, installedVersion(version), {
      errorHandler,
      fetchErrorHandler,
      isAuth: false,
      expect,
    });

export const postAppVersionInfo = sendVersion('/app/upgrade/add-version');
export const checkAppVersionUpgrade = sendVersion('/app/upgrade/latest-version', recordOf<AppVersionRecord>);
