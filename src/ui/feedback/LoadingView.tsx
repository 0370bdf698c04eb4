/**
 * The veil over the whole application while a request runs. Mounted once; `LoadingManager` drives it through
 * the holder that it signs into.
 */
import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {ActivityIndicator, Animated, Platform, StyleSheet, View} from 'react-native';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {TapShield} from './TapShield';
import {useToasts} from './toasts';

/** A shorter veil would only flicker. */
const MIN_SHOWING_TIME = 200;

export function LoadingView() {
  const [isShown, setShown] = useState(false);
  const [isFading, setFading] = useState(false);
  const [raisings, setRaisings] = useState(0);
  const shownSince = useRef<number>(undefined);
  const isAwaited = useRef(false);
  const [opacity] = useState(() => new Animated.Value(1));
  const hasToast = useToasts().some(({isAside}) => !isAside);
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
        isAwaited.current = true;
        if (shownSince.current !== undefined) return;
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

  if (!isShown) return null;
  return (
    <>
      <Animated.View style={[styles.veil, {opacity}, isFading && styles.open]}>
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={i18nt('loding')}
          accessibilityLiveRegion="polite"
          style={styles.square}
        >
          {/* A toast wants the same place, and it has more to say. */}
          {!hasToast && (
            <View style={styles.card}>
              <ActivityIndicator size="large" color={ThemePalette.themeColor} />
            </View>
          )}
        </View>
      </Animated.View>
      {/* However soon the answer comes, the second of two taps is not for what it brings. */}
      <TapShield key={raisings} />
    </>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0000004c',
  },
  open: {pointerEvents: 'none'},
  square: {width: scaleSize(200), height: scaleSize(200), alignItems: 'center', justifyContent: 'center'},
  card: {padding: scaleSize(20), borderRadius: scaleSize(8), backgroundColor: ColorPalette.white},
});
