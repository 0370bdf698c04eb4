/** Links to agreements and help pages in Chinese and English. All other languages use the English page. */
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';
import {deployment} from './deployment';

const {documents} = deployment;

type DocumentLinks = {readonly ZH: string; readonly EN: string};

/**
 * Nothing is inserted between the base address and the path, so each path has to bring its own
 * leading slash.
 */
const createAgreementLinks = (zh: string, en: string): DocumentLinks => ({
  ZH: documents.agreements + zh,
  EN: documents.agreements + en,
});

/**
 * The identifier becomes the last path segment, before the fixed ending: `abc` gives
 * `/docs/share/abc?#` after the shared address.
 */
const createShareLink = (identifier: string) => `${documents.shared}/docs/share/${identifier}?#`;

/**
 * Expects bare identifiers in `ZH` and `EN`, not finished links. Passing its own result back in
 * would nest one URL inside another.
 */
const createShareLinks = ({ZH, EN}: DocumentLinks): DocumentLinks => ({
  ZH: createShareLink(ZH),
  EN: createShareLink(EN),
});

/**
 * Kept apart from the table because `ALERT_DOC` appends a different title to each of the two
 * links.
 */
const alerts = createShareLinks(documents.alerts);

/**
 * Both languages are built once, when the module loads, and the choice between them is left to the
 * getters below. `ALERT_DOC` has no getter there, so code that uses it has to pick `ZH` or `EN`
 * itself.
 */
export const DocumentUrl = {
  STATEMENT: createAgreementLinks('/Vantrelo/service_zh.html', '/Vantrelo/service_en.html'),
  PRIVACY: createAgreementLinks('/Vantrelo/privacy-policy_zh.html', '/Vantrelo/privacy-policy_en.html'),
  MANUAL: createShareLinks(documents.manual),
  CHOOSE_AREA_DOC: createAgreementLinks(
    '/doc/multi-data-center/select-region-desc.html',
    '/doc/multi-data-center/select-region-desc_en.html',
  ),
  /** The document title in 《》 is a part of the link. */
  ALERT_DOC: {ZH: `${alerts.ZH} 《报警特性》`, EN: `${alerts.EN} 《Alerts Features》`},
  APP_PERMISSION_INTRODUCE: createAgreementLinks(
    '/Vantrelo/system-permission-application-and-usage-description_zh.html',
    '/Vantrelo/system-permission-application-and-usage-description_en.html',
  ),
  THIRD_LIB_INTRODUCE: createAgreementLinks(
    '/Vantrelo/third-party-sharing-checklist_zh.html',
    '/Vantrelo/third-party-sharing-checklist_en.html',
  ),
  ACCOUNT_LOGOUT_INTRODUCE: createAgreementLinks(
    '/Vantrelo/account-cancellation-reminder_zh.html',
    '/Vantrelo/account-cancellation-reminder_en.html',
  ),
  VIEW_PLANT_BY_DEVICE_LIB_DOC: createShareLinks(documents.deviceLibrary),
} as const;

/**
 * Returns a function instead of a string so that the language is checked on each call. Choosing
 * the link here would fix it to the language at module load, and a later switch would have no
 * effect.
 */
const createLinkGetter = (document: DocumentLinks) => (): string =>
  checkCurrentLanguageIsChinese() ? document.ZH : document.EN;

export const getServiceAgreementByLocal = createLinkGetter(DocumentUrl.STATEMENT);
export const getPrivacyAgreementByLocal = createLinkGetter(DocumentUrl.PRIVACY);
export const getManualUrlByLocal = createLinkGetter(DocumentUrl.MANUAL);
export const getChooseAreaUrlByLocal = createLinkGetter(DocumentUrl.CHOOSE_AREA_DOC);
export const getAppPermissionIntroduceByLocal = createLinkGetter(DocumentUrl.APP_PERMISSION_INTRODUCE);
export const getThirdLibIntroduceByLocal = createLinkGetter(DocumentUrl.THIRD_LIB_INTRODUCE);
export const getAccountLogoutIntroduceByLocal = createLinkGetter(DocumentUrl.ACCOUNT_LOGOUT_INTRODUCE);
export const getViewPlantByDeviceLibUrlByLocal = createLinkGetter(DocumentUrl.VIEW_PLANT_BY_DEVICE_LIB_DOC);
