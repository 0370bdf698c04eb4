/** The phone's light while a serial number is typed. Only the native part of Android can switch it without a camera. */
import {hasNativeScreens, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {UPDATE_FLASH_LIGHT_STATE} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {isAndroid} from '@/theme/screen';

const isSwitchedNatively = isAndroid() && hasNativeScreens;

export function useTorch() {
  const dispatch = useAppDispatch();
  const isLit = useAppSelector(state => state.common.isFlashLightOn);

  const light = async (isFlashLightOn: boolean) => {
    if (isSwitchedNatively && !(await NativeNavigateModule.changeFlashLight(isFlashLightOn))) return;
    dispatch({type: UPDATE_FLASH_LIGHT_STATE, payload: {isFlashLightOn}});
  };
  return {isLit, light, needsCamera: isLit && !isSwitchedNatively};
}
