/** The phone's light while a serial number is typed. Only the native part of Android can switch it without a camera. */
import {hasNativeTorch, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {UPDATE_FLASH_LIGHT_STATE} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

export function useTorch() {
  const dispatch = useAppDispatch();
  const isLit = useAppSelector(state => state.common.isFlashLightOn);

  const light = async (isFlashLightOn: boolean) => {
    if (hasNativeTorch && !(await NativeNavigateModule.changeFlashLight(isFlashLightOn))) return;
    dispatch({type: UPDATE_FLASH_LIGHT_STATE, payload: {isFlashLightOn}});
  };
  return {isLit, light, needsCamera: isLit && !hasNativeTorch};
}
