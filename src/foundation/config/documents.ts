/** Agreements and help, in Chinese and in English; every other language reads the English one. */
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';
import {deployment} from './deployment';

const {documents} = deployment;

type DocumentLinks = {readonly ZH: string; readonly EN: string};

const agreement = (zh: string, en: string): DocumentLinks => ({
  ZH: documents.agreements + zh,
  EN: documents.agreements + en,
});

const shareLink = (identifier: string) => `${documents.shared}/docs/share/${identifier}?#`;

const shared = ({ZH, EN}: DocumentLinks): DocumentLinks => ({ZH: shareLink(ZH), EN: shareLink(EN)});

const alerts = shared(documents.alerts);

export const DocumentUrl = {
  STATEMENT: agreement('/Vantrelo/service_zh.html', '/Vantrelo/service_en.html'),
  PRIVACY: agreement('/Vantrelo/privacy-policy_zh.html', '/Vantrelo/privacy-policy_en.html'),
  MANUAL: shared(documents.manual),
  CHOOSE_AREA_DOC: agreement(
    '/doc/multi-data-center/select-region-desc.html',
    '/doc/multi-data-center/select-region-desc_en.html',
  ),
  /** The sharing service shows the title that follows the link. */
  ALERT_DOC: {ZH: `${alerts.ZH} 《报警特性》`, EN: `${alerts.EN} 《Alerts Features》`},
  APP_PERMISSION_INTRODUCE: agreement(
    '/Vantrelo/system-permission-application-and-usage-description_zh.html',
    '/Vantrelo/system-permission-application-and-usage-description_en.html',
  ),
  THIRD_LIB_INTRODUCE: agreement(
    '/Vantrelo/third-party-sharing-checklist_zh.html',
    '/Vantrelo/third-party-sharing-checklist_en.html',
  ),
  ACCOUNT_LOGOUT_INTRODUCE: agreement(
    '/Vantrelo/account-cancellation-reminder_zh.html',
    '/Vantrelo/account-cancellation-reminder_en.html',
  ),
  VIEW_PLANT_BY_DEVICE_LIB_DOC: shared(documents.deviceLibrary),
} as const;

const byLanguage = (document: DocumentLinks) => (): string =>
  checkCurrentLanguageIsChinese() ? document.ZH : document.EN;

export const getServiceAgreementByLocal = byLanguage(DocumentUrl.STATEMENT);
export const getPrivacyAgreementByLocal = byLanguage(DocumentUrl.PRIVACY);
export const getManualUrlByLocal = byLanguage(DocumentUrl.MANUAL);
export const getChooseAreaUrlByLocal = byLanguage(DocumentUrl.CHOOSE_AREA_DOC);
export const getAppPermissionIntroduceByLocal = byLanguage(DocumentUrl.APP_PERMISSION_INTRODUCE);
export const getThirdLibIntroduceByLocal = byLanguage(DocumentUrl.THIRD_LIB_INTRODUCE);
export const getAccountLogoutIntroduceByLocal = byLanguage(DocumentUrl.ACCOUNT_LOGOUT_INTRODUCE);
export const getViewPlantByDeviceLibUrlByLocal = byLanguage(DocumentUrl.VIEW_PLANT_BY_DEVICE_LIB_DOC);
