import {useEffect, useEffectEvent, useState} from 'react';
import {checkIsInChinaByDataCenter} from '@/foundation/storage/dataCenter';
import {REQUEST_CHECK_SLIDE_VERIFY, REQUEST_CURRENT_REGION_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useRequest} from '@/store/useRequest';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {showSlideVerify4Captcha, showSlideVerify4Login} from './slideVerify';

type UseAwscOptions = {
  /** If true, requests whether signing in requires the slider verification. */
  isCheckSlideEnable?: boolean;
};

/**
 * The human verification of one screen: whether signing in requires it, its result, and functions that start it. The
 * country of the user determines which server the slider uses, and whether reCAPTCHA replaces the slider.
 */
export function useAwsc({isCheckSlideEnable = true}: UseAwscOptions = {}) {
  const ask = useRequest();
  const dataCenterKey = useAppSelector(state => state.dataCenter.key);
  const isInChinaByDataCenter = checkIsInChinaByDataCenter(dataCenterKey);

  const [isForeign, setForeign] = useState(!isInChinaByDataCenter);
  const [isInChina, setInChina] = useState(true);
  const [isAwsc, setIsAwsc] = useState(false);
  const [awscChecked, setAwscChecked] = useState(false);
  const [awscInfo, setAwscInfo] = useState<AwscInfo>();
  const clearAwsc = () => {
    setAwscChecked(false);
    setAwscInfo(undefined);
  };

  // A result of the slider is not valid for reCAPTCHA, and vice versa, so delete it when the method changes.
  const isUseGoogle = !isInChina && !isInChinaByDataCenter;
  const [verifiedByGoogle, setVerifiedByGoogle] = useState(isUseGoogle);
  if (verifiedByGoogle !== isUseGoogle) {
    setVerifiedByGoogle(isUseGoogle);
    clearAwsc();
  }

  const refresh = useEffectEvent(() => {
    if (isCheckSlideEnable) {
      ask(REQUEST_CHECK_SLIDE_VERIFY, {}, (ok, isEnabled) => setIsAwsc(ok && Boolean(isEnabled)));
    }
    ask(REQUEST_CURRENT_REGION_INFO, {}, (ok, country) => {
      setInChina(!ok || !country || country.isInChina);
      if (ok && country) setForeign(!country.isInChina);
    });
  });
  useEffect(() => refresh(), [dataCenterKey]);

  return {
    isAwsc,
    awscChecked,
    awscInfo,
    setIsAwsc,
    setAwscChecked,
    setAwscInfo,
    clearAwsc,
    showCaptchaVerify: () => showSlideVerify4Captcha(isForeign, isUseGoogle),
    showSlideVerify4Login: () => showSlideVerify4Login(isForeign, isUseGoogle),
  };
}
