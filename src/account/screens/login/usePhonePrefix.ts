import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {loadRememberedLogin} from '@/account/rememberedLogin';
import {type PhonePrefixPost, usePostBack} from '@/common/navigation/postBack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getDefaultPhoneAreaCode, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {REQUEST_LOCATION_PHONEPREFIX, REQUEST_PHONEPREFIXS} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/**
 * Returns the calling code for mobile numbers: the one of the last sign-in or, if there is none, that of the country in
 * which the user is. The user can select another one.
 */
export function usePhonePrefix(route: {params?: {post?: PhonePrefixPost}}) {
  const dispatch = useAppDispatch();
  const isConsentDialogOpen = useAppSelector(state => state.common.canShowPrivacyPolicy);
  /** Undefined until the calling code is loaded, detected or selected. Until then, that of China is used. */
  const [knownPrefix, setKnownPrefix] = useState<PhonePrefixBean>();
  const stopListening = useRef<() => void>(undefined);

  const request = (
    type: typeof REQUEST_PHONEPREFIXS | typeof REQUEST_LOCATION_PHONEPREFIX,
    handleResult: (result: any) => void,
  ) => {
    stopListening.current?.();
    stopListening.current = appEventEmitter.once(type, handleResult);
    dispatch({type, payload: withoutErrorMessages});
  };

  /**
   * Restores the calling code of the last sign-in, so that it matches the mobile number that is filled in. The name of
   * the country follows when the list of calling codes is loaded. Returns false if no calling code is stored.
   */
  const restorePrefix = () =>
    loadRememberedLogin().then(({phonePrefix}) => {
      if (!phonePrefix) return false;
      setKnownPrefix({countryCode: '', countryName: '', nationalFlagPath: '', phonePrefix});
      request(REQUEST_PHONEPREFIXS, (list?: PhonePrefixBean[]) => {
        const prefixWithName = list?.find(bean => bean.phonePrefix === phonePrefix);
        if (prefixWithName) setKnownPrefix(prefixWithName);
      });
      return true;
    });

  const detectPrefix = useEffectEvent(async () => {
    // The position of users must not be determined before they have accepted the agreements.
    if ((await restorePrefix()) || (await checkIsNeedShowProtocol4Local())) return;
    request(REQUEST_LOCATION_PHONEPREFIX, ({phonePrefixBean, isFound}) => {
      if (isFound) setKnownPrefix(phonePrefixBean);
    });
  });
  useEffect(() => {
    if (!isConsentDialogOpen) void detectPrefix();
  }, [isConsentDialogOpen]);

  useEffect(() => () => stopListening.current?.(), []);

  usePostBack(route, ({pageName, phonePrefix}) => {
    if (pageName !== 'PhoneAreaCodeListPage') return;
    stopListening.current?.();
    setKnownPrefix(phonePrefix);
  });

  return {
    prefix: knownPrefix ?? getDefaultPhoneAreaCode(),
    isPrefixKnown: knownPrefix !== undefined,
    restorePrefix,
  };
}
