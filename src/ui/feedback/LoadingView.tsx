import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {Animated, Platform, StyleSheet} from 'react-native';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {loadingOverlayColor, LoadingSpinner} from './LoadingSpinner';
import {TapShield} from './TapShield';

/** Milliseconds. If the overlay disappeared sooner, the screen would flicker. */
const MIN_SHOWING_TIME = 200;

/** The loading overlay above all screens. Other code shows and hides it through `LoadingManager`. */
export function LoadingView() {
  const [isShown, setShown] = useState(false);
  const [isFading, setFading] = useState(false);
  const [showCount, setShowCount] = useState(0);
  const shownSince = useRef<number>(undefined);
  const isUserWaiting = useRef(false);
  const [opacity] = useState(() => new Animated.Value(1));
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(mLoadingComponentRef, () => {
    const hide = () => {
      shownSince.current = undefined;
      setShown(false);
    };
    return {
      // Undefined during the fade-out, because the user does not wait for requests that start then.
      shownSince: () => (isUserWaiting.current ? shownSince.current : undefined),
      showLoading() {
        opacity.stopAnimation();
        opacity.setValue(1);
        setFading(false);
        setShowCount(count => count + 1);
        if (isUserWaiting.current && shownSince.current !== undefined) return;
        isUserWaiting.current = true;
        shownSince.current = Date.now();
        setShown(true);
      },
      // The response has arrived, so the screen accepts taps while the overlay fades out.
      fadeLoading(duration) {
        setFading(true);
        isUserWaiting.current = false;
        Animated.timing(opacity, {toValue: 0, duration, useNativeDriver: Platform.OS !== 'web'}).start();
      },
      dismissLoading() {
        if (shownSince.current === undefined) return;
        clearTimeout(hideTimer.current);
        const remainingTime = shownSince.current + MIN_SHOWING_TIME - Date.now();
        if (remainingTime <= 0) hide();
        else hideTimer.current = setTimeout(hide, Math.min(remainingTime, MIN_SHOWING_TIME));
      },
    };
  }, [opacity]);
  useEffect(() => () => clearTimeout(hideTimer.current), []);

  return (
    <>
      {isShown && (
        <Animated.View style={[styles.overlay, {opacity}, isFading && styles.letsTapsThrough]}>
          <LoadingSpinner />
        </Animated.View>
      )}
      {/*
        Blocks taps for at least 300 ms, even if the response arrives sooner: the second tap of a double tap must not
        press a control of the new content.
      */}
      {showCount > 0 && <TapShield key={showCount} keepsBlocking={isShown && !isFading} />}
    </>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: loadingOverlayColor,
  },
  letsTapsThrough: {pointerEvents: 'none'},
});
