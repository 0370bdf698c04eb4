/** The prefix of mobile numbers: the one last used, else that of the user's country, until another is picked. */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {loadRememberedLogin} from '@/account/rememberedLogin';
import {usePostBack, type PhonePrefixPost} from '@/common/navigation/postBack';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {silently} from '@/foundation/http/silently';
import {getDefaultPhoneAreaCode, type PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {REQUEST_LOCATION_PHONEPREFIX, REQUEST_PHONEPREFIXS} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

export function usePhonePrefix(route: {params?: {post?: PhonePrefixPost}}) {
  const dispatch = useAppDispatch();
  const isConsentAsked = useAppSelector(state => state.common.canShowPrivacyPolicy);
  /** Nothing until it has been found or chosen: meanwhile China stands in. */
  const [known, setKnown] = useState<PhonePrefixBean>();
  const stopWaiting = useRef<() => void>(undefined);

  const request = (
    type: typeof REQUEST_PHONEPREFIXS | typeof REQUEST_LOCATION_PHONEPREFIX,
    choose: (answer: any) => void,
  ) => {
    stopWaiting.current?.();
    stopWaiting.current = appEventEmitter.once(type, choose);
    dispatch({type, payload: silently});
  };

  /** The number that is filled in means nothing with another prefix. The list only adds the name of the country. */
  const restorePrefix = () =>
    loadRememberedLogin().then(({phonePrefix}) => {
      if (!phonePrefix) return false;
      setKnown({countryCode: '', countryName: '', nationalFlagPath: '', phonePrefix});
      request(REQUEST_PHONEPREFIXS, (list?: PhonePrefixBean[]) => {
        const named = list?.find(bean => bean.phonePrefix === phonePrefix);
        if (named) setKnown(named);
      });
      return true;
    });

  const find = useEffectEvent(async () => {
    // Nobody is located before the consent.
    if ((await restorePrefix()) || (await checkIsNeedShowProtocol4Local())) return;
    request(REQUEST_LOCATION_PHONEPREFIX, ({phonePrefixBean, isFound}) => {
      if (isFound) setKnown(phonePrefixBean);
    });
  });
  useEffect(() => {
    if (!isConsentAsked) void find();
  }, [isConsentAsked]);

  useEffect(() => () => stopWaiting.current?.(), []);

  usePostBack(route, ({pageName, phonePrefix}) => {
    if (pageName !== 'PhoneAreaCodeListPage') return;
    stopWaiting.current?.();
    setKnown(phonePrefix);
  });

  return {prefix: known ?? getDefaultPhoneAreaCode(), isPrefixKnown: known !== undefined, restorePrefix};
}
