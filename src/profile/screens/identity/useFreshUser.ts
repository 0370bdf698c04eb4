/** Who is signed in, read anew when the page comes to the front. A change may have been made although its answer was lost. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {silently} from '@/foundation/http/silently';
import {REQUEST_USER_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

export function useFreshUser() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => void dispatch({type: REQUEST_USER_INFO, payload: silently}), [dispatch]));
  return useAppSelector(state => state.mine.userInfo);
}
