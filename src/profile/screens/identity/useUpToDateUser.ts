import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {REQUEST_USER_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/**
 * Returns the signed-in user, and reloads the data whenever the user opens or returns to the page. This also shows a
 * change that the service has saved although its response was lost.
 */
export function useUpToDateUser() {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => void dispatch({type: REQUEST_USER_INFO, payload: withoutErrorMessages}), [dispatch]),
  );
  return useAppSelector(state => state.mine.userInfo);
}
