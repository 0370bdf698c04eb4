/**
 * The human verification of one screen: whether signing in needs it, what came of it, and how to ask for it in
 * the form that fits the place where the user is.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {checkIsInChinaByDataCenter} from '@/foundation/storage/dataCenter';
import {REQUEST_CHECK_SLIDE_VERIFY, REQUEST_CURRENT_REGION_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useAsk} from '@/store/useAsk';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {showSlideVerify4Captcha, showSlideVerify4Login} from './slideVerify';

type UseAwscOptions = {
  /** Asks the service whether signing in needs the slider. */
  isCheckSlideEnable?: boolean;
};

export function useAwsc({isCheckSlideEnable = true}: UseAwscOptions = {}) {
  const ask = useAsk();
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

  // What the slider has found says nothing to reCAPTCHA, and the other way round.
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
