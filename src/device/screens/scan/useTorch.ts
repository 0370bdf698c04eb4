/**
 * The phone's light while a serial number is typed. The native part of Android can switch it by itself; elsewhere it
 * belongs to the camera, and is only there for somebody who lets the application use that.
 */
import {hasNativeTorch, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {UPDATE_FLASH_LIGHT_STATE} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useCamera} from './useCamera';

export function useTorch() {
  const dispatch = useAppDispatch();
  const isLit = useAppSelector(state => state.common.isFlashLightOn);
  const {mayUse, report} = useCamera();

  const light = async (isFlashLightOn: boolean) => {
    if (hasNativeTorch && !(await NativeNavigateModule.changeFlashLight(isFlashLightOn))) return;
    dispatch({type: UPDATE_FLASH_LIGHT_STATE, payload: {isFlashLightOn}});
  };
  return {
    isLit,
    light,
    canLight: hasNativeTorch || mayUse,
    needsCamera: isLit && !hasNativeTorch && mayUse,
    /** For the view of the camera, when there turns out to be none. */
    reportNoCamera: () => {
      report();
      void light(false);
    },
  };
}
