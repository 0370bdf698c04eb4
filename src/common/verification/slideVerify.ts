import {deployment} from '@/foundation/config/deployment';
import {showToast} from '@/foundation/feedback/toast';
import {getCurrentLanguage, i18nt} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {showAwscTip} from './AwscTip';
import {initAndVerifyGoogleRecaptcha} from './recaptcha';

/** If false, all users get the slider. If true, users outside China are checked by reCAPTCHA instead. */
export const IS_USE_GOOGLE_VERIFY: boolean = false;

const AWSC_APP_KEY = deployment.slider.appKey;

/** The purposes of a verification, as configured at the verification service. */
export const SlideVerifyScene = {
  CAPTCHA: 'nc_message_h5',
  LOGIN: 'nc_login_h5',
} as const;

const sliderLanguages: Record<string, string> = {
  zh: 'cn',
  de: 'de_DE',
  es: 'es_ES',
  fr: 'fr_FR',
  it: 'it_IT',
  ja: 'ja_JP',
  ko: 'ko_KR',
  nl: 'nl_NL',
  pt: 'pt_BR',
  vi: 'vi_VN',
  tr: 'tr_TR',
};

export const getAwscLanguage = () => sliderLanguages[getCurrentLanguage()] ?? 'en';

/**
 * Returns a function that verifies that the user is human. Its promise resolves with the result, and rejects without a
 * reason if the user cancels.
 */
const createVerification =
  (scene: string) =>
  (foreign = false, isUseGoogle = false): Promise<AwscInfo> =>
    new Promise((resolve, reject) => {
      const showFailure = () => void showToast(i18nt('awsc_button_3'));

      if (IS_USE_GOOGLE_VERIFY && isUseGoogle) {
        void initAndVerifyGoogleRecaptcha({scene, onSuccess: resolve, onError: showFailure});
        return;
      }
      showAwscTip({
        appKey: AWSC_APP_KEY,
        scene,
        language: getAwscLanguage(),
        foreign,
        onSuccess: resolve,
        onError: showFailure,
        onCancel: () => reject(),
      });
    });

export const showSlideVerify4Captcha = createVerification(SlideVerifyScene.CAPTCHA);
export const showSlideVerify4Login = createVerification(SlideVerifyScene.LOGIN);
