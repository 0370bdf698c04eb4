/** The hooks of react-redux with the types of this store. */
import {useDispatch, useSelector, useStore} from 'react-redux';
import type {AppDispatch, AppStore, RootState} from './rootReducer';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** For event handlers that read the state once. `useAppSelector` would render the component again on each change. */
export const useAppStore = useStore.withTypes<AppStore>();
