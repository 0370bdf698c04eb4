/**
 * The veil over the whole application while a request runs. Mounted once; `LoadingManager` drives it through
 * the holder that it signs into.
 */
import {useEffect, useImperativeHandle, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

/** A shorter veil would only flicker. */
const MIN_SHOWING_TIME = 200;

export function LoadingView() {
  const [isShown, setShown] = useState(false);
  const shownSince = useRef<number>(undefined);
  const pendingHide = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(mLoadingComponentRef, () => {
    const hide = () => {
      shownSince.current = undefined;
      setShown(false);
    };
    return {
      isShown: () => shownSince.current !== undefined,
      showLoading() {
        if (shownSince.current !== undefined) return;
        shownSince.current = Date.now();
        setShown(true);
      },
      dismissLoading() {
        if (shownSince.current === undefined) return;
        clearTimeout(pendingHide.current);
        const rest = shownSince.current + MIN_SHOWING_TIME - Date.now();
        if (rest <= 0) hide();
        else pendingHide.current = setTimeout(hide, Math.min(rest, MIN_SHOWING_TIME));
      },
    };
  }, []);
  useEffect(() => () => clearTimeout(pendingHide.current), []);

  if (!isShown) return null;
  return (
    <View style={styles.veil}>
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={i18nt('loding')}
        accessibilityLiveRegion="polite"
        style={styles.square}
      >
        <View style={styles.card}>
          <ActivityIndicator size="large" color={ThemePalette.themeColor} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0000004c',
  },
  square: {width: scaleSize(200), height: scaleSize(200), alignItems: 'center', justifyContent: 'center'},
  card: {padding: scaleSize(20), borderRadius: scaleSize(8), backgroundColor: ColorPalette.white},
});
