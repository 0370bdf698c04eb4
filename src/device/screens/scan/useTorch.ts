import {hasNativeTorch, NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {UPDATE_FLASH_LIGHT_STATE} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {useCameraAccess} from './useCameraAccess';

/**
 * Controls the torch while the user types a serial number. On Android, a native module switches it. On an iPhone and in
 * a browser, the torch belongs to the camera, so it needs the camera permission.
 */
export function useTorch() {
  const dispatch = useAppDispatch();
  const isTorchOn = useAppSelector(state => state.common.isFlashLightOn);
  const {canUseCamera, reportNoCamera} = useCameraAccess();

  const setTorch = async (isFlashLightOn: boolean) => {
    if (hasNativeTorch && !(await NativeNavigateModule.changeFlashLight(isFlashLightOn))) return;
    dispatch({type: UPDATE_FLASH_LIGHT_STATE, payload: {isFlashLightOn}});
  };
  return {
    isTorchOn,
    setTorch,
    hasTorch: hasNativeTorch || canUseCamera,
    needsCameraView: isTorchOn && !hasNativeTorch && canUseCamera,
    /** Call this if `CameraView` finds no camera. */
    reportNoCamera: () => {
      reportNoCamera();
      void setTorch(false);
    },
  };
}
