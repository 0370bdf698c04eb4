/** The prefix of mobile numbers: the one last used, else that of the user's country, until another is picked. */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {loadRememberedLogin} from '@/account/rememberedLogin';
import {usePostBack, type PhonePrefixPost} from '@/common/navigation/postBack';
import {REQUEST_LOCATION_PHONEPREFIX, REQUEST_PHONEPREFIXS} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {silently} from '@/foundation/http/silently';
import {
  findPhonePrefixBean,
  getDefaultPhoneAreaCode,
  type PhonePrefixBean,
} from '@/foundation/location/phonePrefix';
import {checkIsNeedShowProtocol4Local} from '@/foundation/storage/consent';

export function usePhonePrefix(route: {params?: {post?: PhonePrefixPost}}): PhonePrefixBean {
  const dispatch = useAppDispatch();
  const isConsentAsked = useAppSelector(state => state.common.canShowPrivacyPolicy);
  const [bean, setBean] = useState(getDefaultPhoneAreaCode);
  const stopWaiting = useRef<() => void>(undefined);

  const request = (type: string, beanOf: (answer: any) => PhonePrefixBean) => {
    stopWaiting.current?.();
    stopWaiting.current = appEventEmitter.once(type, answer => setBean(beanOf(answer)));
    dispatch({type, payload: silently});
  };

  const find = useEffectEvent(async () => {
    const {phonePrefix} = await loadRememberedLogin();
    if (phonePrefix) {
      request(REQUEST_PHONEPREFIXS, list =>
        findPhonePrefixBean(Array.isArray(list) ? list : [], phonePrefix),
      );
    } else if (!(await checkIsNeedShowProtocol4Local())) {
      // Nobody is located before the consent.
      request(REQUEST_LOCATION_PHONEPREFIX, ({phonePrefixBean}) => phonePrefixBean);
    }
  });
  useEffect(() => {
    if (!isConsentAsked) void find();
  }, [isConsentAsked]);

  useEffect(() => () => stopWaiting.current?.(), []);

  usePostBack(route, ({pageName, phonePrefix}) => {
    if (pageName !== 'PhoneAreaCodeListPage') return;
    stopWaiting.current?.();
    setBean(phonePrefix);
  });

  return bean;
}
