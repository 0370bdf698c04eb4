import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {shouldPromptForArea} from '@/account/areaSelectors';
import type {Navigation} from '@/common/navigation/rootStack';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {clearJpushInfo} from '@/foundation/platform/application';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {getWholeToken} from '@/foundation/storage/tokens';
import {REQUEST_DATA_CENTER_INFO, REQUEST_PUBLIC_SERVICES, UPDATE_AUTH} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {dataCenterCorrection} from './dataCenterCorrection';

/** Milliseconds. Longer than at the start-up, because the user does not wait for the list of data centres here. */
const DATA_CENTER_TIMEOUT = 30_000;
/** Milliseconds. */
const RETRY_DELAY = 5000;

/**
 * Prepares the sign-in page: selects the data centre, shows pending notices, removes the data of the previous session,
 * and opens the area page if the user has to select an area.
 */
export function usePrepareLoginPage(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();

  const showNotices = () =>
    dispatch({type: REQUEST_PUBLIC_SERVICES, payload: {isNeedCheckArea: true, ...withoutErrorMessages}});
  const selectDataCenter = useEffectEvent(() => void dispatch(dataCenterCorrection()).then(showNotices));
  useEffect(() => selectDataCenter(), []);

  useEffect(() => {
    if (!isFocused) return;
    const removeToken = () => dispatch({type: UPDATE_AUTH, payload: {accessToken: null}});
    void getWholeToken().then(token => token || removeToken(), removeToken);
    clearJpushInfo();
  }, [dispatch, isFocused]);

  const params = isFocused ? {timeout: DATA_CENTER_TIMEOUT} : undefined;
  const {hasFailed, reload} = useQuery(REQUEST_DATA_CENTER_INFO, params);
  const retry = useEffectEvent(reload);
  useEffect(() => {
    if (!hasFailed) return;
    const timer = setTimeout(() => retry(), RETRY_DELAY);
    return () => clearTimeout(timer);
  }, [hasFailed]);

  // Wait until the user has closed an announcement.
  const shouldOpenAreaPage = useAppSelector(
    state => shouldPromptForArea(state) && !state.common.canNoticeDialogShow,
  );
  const openAreaPage = useEffectEvent(() =>
    navigateByMerge(navigation, 'ChooseAreaPage', {onResult: showNotices, isCanGoBack: false}),
  );
  useEffect(() => {
    if (isFocused && shouldOpenAreaPage) openAreaPage();
  }, [isFocused, shouldOpenAreaPage]);
}
