/**
 * Pulling a list down to load it anew, with a finger or the mouse. The browser's own control does nothing, so
 * this one draws itself around the list. With a keyboard or a screen reader a button does the same.
 */
import {cloneElement, useEffect, useRef, useState, type ReactElement} from 'react';
import {ActivityIndicator, StyleSheet, View, type RefreshControlProps} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {watchPull} from './watchPull.web';

/** How far the list has to be pulled, in points. */
const ENOUGH = scaleSize(64);

type PullToRefreshProps = RefreshControlProps & {
  /** The scrolling element, which the list puts in. */
  children?: ReactElement<{style?: unknown}>;
};

export function PullToRefresh({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  style,
  children,
}: PullToRefreshProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [isButtonShown, setButtonShown] = useState(false);

  const latest = useRef({refreshing, onRefresh});
  useEffect(() => {
    latest.current = {refreshing, onRefresh};
  });

  useEffect(
    () =>
      watchPull(frame.current as unknown as HTMLElement, {
        isAllowed: () => !latest.current.refreshing,
        onPull: distance => setPulled(Math.min(distance / 2, ENOUGH * 1.25)),
        onRelease: distance => {
          setPulled(0);
          if (distance / 2 >= ENOUGH) latest.current.onRefresh?.();
        },
      }),
    [],
  );

  const isSeen = refreshing || pulled > 0 || isButtonShown;
  const isEnough = pulled >= ENOUGH;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      <View
        style={[
          styles.place,
          {
            top: progressViewOffset - DISC - 8,
            transform: [{translateY: refreshing || isButtonShown ? ENOUGH : pulled}],
          },
        ]}
      >
        <SubTouchableOpacity
          accessibilityLabel={spoken('refresh')}
          aria-busy={refreshing}
          onFocus={() => setButtonShown(true)}
          onBlur={() => setButtonShown(false)}
          // Not disabled meanwhile: a browser takes the focus from a disabled button without a word.
          onPress={() => !refreshing && onRefresh?.()}
          style={[styles.disc, !isSeen && styles.unseen]}
        >
          {refreshing ? (
            <ActivityIndicator size="small" color={ThemePalette.refreshTintColor} />
          ) : (
            <Icon
              name="refresh"
              size={scaleSize(20)}
              color={
                isEnough || isButtonShown ? ThemePalette.refreshTintColor : ColorPalette.textDescribeColor
              }
              style={{transform: [{rotate: `${(pulled / ENOUGH) * 270}deg`}]}}
            />
          )}
        </SubTouchableOpacity>
      </View>
      {children &&
        // What the keys lead to comes to a stop below the header that covers the top, where there is one.
        cloneElement(children, {style: [styles.scroller, {scrollPaddingTop: progressViewOffset}]})}
    </View>
  );
}

const DISC = scaleSize(40);

const styles = StyleSheet.create({
  // The outer element takes the place that the list was given, the inner one scrolls.
  frame: {overflow: 'hidden'},
  scroller: {flex: 1, overflowX: 'hidden', overflowY: 'auto', overscrollBehaviorY: 'contain'} as object,
  place: {
    zIndex: 1,
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.white,
    boxShadow: '0px 2px 8px rgba(25, 28, 39, 0.16)',
  },
  unseen: {opacity: 0},
});
