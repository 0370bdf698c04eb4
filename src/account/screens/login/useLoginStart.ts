/** What the sign-in page does before anyone types: it settles the data centre and lets the notices of the start come. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';
import type {ChooseAreaParams} from '@/account/screens/ChooseAreaPage';
import type {Navigation} from '@/common/navigation/rootStack';
import {silently} from '@/foundation/http/silently';
import {clearJpushInfo} from '@/foundation/platform/application';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getWholeToken} from '@/foundation/storage/tokens';
import {REQUEST_DATA_CENTER_INFO, REQUEST_PUBLIC_SERVICES, UPDATE_AUTH} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {dataCenterCorrection} from './dataCenterCorrection';

export function useLoginStart(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const isAreaMissing = useAppSelector(state => state.common.canShowChooseArea);

  useFocusEffect(
    useCallback(() => {
      const forget = () => dispatch({type: UPDATE_AUTH, payload: {accessToken: null}});
      void getWholeToken().then(token => token || forget(), forget);
      dispatch({type: REQUEST_DATA_CENTER_INFO});
      clearJpushInfo();
    }, [dispatch]),
  );

  const askForArea = () =>
    new Promise<void>(resolve => {
      // The user may have opened the page already, in the form that can be left without an answer.
      const params: ChooseAreaParams = {onResult: resolve, isCanGoBack: false};
      navigateByMerge(navigation, 'ChooseAreaPage', params);
    });

  // One of the notices raises the question for the area. They go on by themselves once it is answered.
  const settle = useEffectEvent(async () => {
    await (isAreaMissing ? askForArea() : dispatch(dataCenterCorrection()));
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: true, ...silently}});
  });
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isAreaMissing || !hasBegun.current) void settle();
    hasBegun.current = true;
  }, [isAreaMissing]);
}
