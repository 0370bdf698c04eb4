/** What the sign-in page does before anyone types: it settles the data centre and lets the notices of the start come. */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {isAreaDue} from '@/account/area';
import type {Navigation} from '@/common/navigation/rootStack';
import {silently} from '@/foundation/http/silently';
import {clearJpushInfo} from '@/foundation/platform/application';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getWholeToken} from '@/foundation/storage/tokens';
import {REQUEST_DATA_CENTER_INFO, REQUEST_PUBLIC_SERVICES, UPDATE_AUTH} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';
import {dataCenterCorrection} from './dataCenterCorrection';

/** Nobody waits here for the list of data centres, so a slow network may take its time. */
const LONGEST_WAIT = 30_000;
const TRY_AGAIN_AFTER = 5000;

export function useLoginStart(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const isInFront = useIsFocused();

  const showNotices = () =>
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: true, ...silently}});
  const begin = useEffectEvent(() => void dispatch(dataCenterCorrection()).then(showNotices));
  useEffect(() => begin(), []);

  useEffect(() => {
    if (!isInFront) return;
    const forget = () => dispatch({type: UPDATE_AUTH, payload: {accessToken: null}});
    void getWholeToken().then(token => token || forget(), forget);
    clearJpushInfo();
  }, [dispatch, isInFront]);

  const question = isInFront ? {timeout: LONGEST_WAIT} : undefined;
  const {hasFailed, reload} = useAnswer(REQUEST_DATA_CENTER_INFO, question);
  const tryAgain = useEffectEvent(reload);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => tryAgain(), TRY_AGAIN_AFTER);
    return () => clearTimeout(timer);
  }, [hasFailed]);

  // An announcement that came first is read first.
  const isAreaAsked = useAppSelector(state => isAreaDue(state) && !state.common.canNoticeDialogShow);
  const askForArea = useEffectEvent(() =>
    navigateByMerge(navigation, 'ChooseAreaPage', {onResult: showNotices, isCanGoBack: false}),
  );
  useEffect(() => {
    if (isInFront && isAreaAsked) askForArea();
  }, [isInFront, isAreaAsked]);
}
