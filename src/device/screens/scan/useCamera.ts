/** Whether a page may use the camera, which is nobody's while the page is not seen. */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {checkPermission} from '@/common/phone/permissions';
import {nativeEvents} from '@/foundation/platform/nativeModules';

/**
 * It is asked anew each time the page is seen: the user may come from the system's settings. Android draws a black
 * picture for somebody who has refused, and says nothing.
 */
export function useCamera() {
  const isSeen = useIsSeen();
  const [hasCamera, setHasCamera] = useState<boolean>();
  useEffect(() => {
    if (!isSeen) return;
    let isOver = false;
    void checkPermission({ios: 'CAMERA', android: 'CAMERA'}).then(({status}) => {
      if (!isOver) setHasCamera(status);
    });
    return () => {
      isOver = true;
      setHasCamera(undefined);
    };
  }, [isSeen]);
  return {
    isSeen,
    mayUse: hasCamera === true,
    isMissing: hasCamera === false,
    /** For the view of the camera, when there turns out to be none. */
    report: () => setHasCamera(false),
  };
}

/** Whether the page is in front, and the application, too. */
function useIsSeen() {
  const isFocused = useIsFocused();
  const [isAwake, setAwake] = useState(true);
  useEffect(
    () => nativeEvents.addListener('Quorvane_Resp', ({lifecycle}) => setAwake(lifecycle === 'onHostResume')),
    [],
  );
  return isFocused && isAwake;
}
