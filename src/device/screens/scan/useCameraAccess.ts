import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {checkPermission} from '@/common/phone/permissions';
import {nativeEvents} from '@/foundation/platform/nativeModules';

/**
 * Returns whether a screen may use the camera. The permission is checked each time the screen becomes visible,
 * because the user may have changed it in the system settings. Without this check, Android would show a black image
 * instead of an error.
 */
export function useCameraAccess() {
  const isVisible = useIsVisible();
  const [isPermitted, setPermitted] = useState<boolean>();
  useEffect(() => {
    if (!isVisible) return;
    let isOutdated = false;
    void checkPermission({ios: 'CAMERA', android: 'CAMERA'}).then(({status}) => {
      if (!isOutdated) setPermitted(status);
    });
    return () => {
      isOutdated = true;
      setPermitted(undefined);
    };
  }, [isVisible]);
  return {
    isVisible,
    canUseCamera: isPermitted === true,
    isUnavailable: isPermitted === false,
    /** Call this if `CameraView` finds no camera. */
    reportNoCamera: () => setPermitted(false),
  };
}

/** Returns false while another screen or another application covers this screen. */
function useIsVisible() {
  const isFocused = useIsFocused();
  const [isAppActive, setAppActive] = useState(true);
  useEffect(
    () =>
      nativeEvents.addListener('Quorvane_Resp', ({lifecycle}) => setAppActive(lifecycle === 'onHostResume')),
    [],
  );
  return isFocused && isAppActive;
}
