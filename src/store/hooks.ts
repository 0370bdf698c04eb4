/** How screens read slices and dispatch. */
import {useDispatch, useSelector} from 'react-redux';
import type {AppDispatch, RootState} from './rootReducer';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
