/**
 * The veil over the whole application while a request runs. Mounted once; `LoadingManager` drives it through
 * the holder that it signs into.
 */
import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {Animated, Platform, StyleSheet} from 'react-native';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {LoadingSign, loadingVeilColor} from './LoadingSign';
import {TapShield} from './TapShield';

/** A shorter veil would only flicker. */
const MIN_SHOWING_TIME = 200;

export function LoadingView() {
  const [isShown, setShown] = useState(false);
  const [isFading, setFading] = useState(false);
  const [raisings, setRaisings] = useState(0);
  const shownSince = useRef<number>(undefined);
  const isAwaited = useRef(false);
  const [opacity] = useState(() => new Animated.Value(1));
  const pendingHide = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(mLoadingComponentRef, () => {
    const hide = () => {
      shownSince.current = undefined;
      setShown(false);
    };
    return {
      // What is asked for while it fades is something else, for which nobody waits.
      shownSince: () => (isAwaited.current ? shownSince.current : undefined),
      showLoading() {
        opacity.stopAnimation();
        opacity.setValue(1);
        setFading(false);
        setRaisings(count => count + 1);
        if (isAwaited.current && shownSince.current !== undefined) return;
        isAwaited.current = true;
        shownSince.current = Date.now();
        setShown(true);
      },
      // What it was there for has come: the page can be used again.
      fadeLoading(duration) {
        setFading(true);
        isAwaited.current = false;
        Animated.timing(opacity, {toValue: 0, duration, useNativeDriver: Platform.OS !== 'web'}).start();
      },
      dismissLoading() {
        if (shownSince.current === undefined) return;
        clearTimeout(pendingHide.current);
        const rest = shownSince.current + MIN_SHOWING_TIME - Date.now();
        if (rest <= 0) hide();
        else pendingHide.current = setTimeout(hide, Math.min(rest, MIN_SHOWING_TIME));
      },
    };
  }, [opacity]);
  useEffect(() => () => clearTimeout(pendingHide.current), []);

  return (
    <>
      {isShown && (
        <Animated.View style={[styles.veil, {opacity}, isFading && styles.open]}>
          <LoadingSign />
        </Animated.View>
      )}
      {/* However soon the answer comes, a tap that was meant for what was there before is not for what it brings. */}
      {raisings > 0 && <TapShield key={raisings} isHeld={isShown && !isFading} />}
    </>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: loadingVeilColor,
  },
  open: {pointerEvents: 'none'},
});
