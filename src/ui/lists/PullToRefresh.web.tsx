import {cloneElement, useEffect, useEffectEvent, useRef, useState, type ReactElement} from 'react';
import {ActivityIndicator, StyleSheet, View, type RefreshControlProps} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon} from '@/ui/icons/Icon';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {watchPull} from './watchPull.web';

/** Points. If the icon is pulled down this far, the list reloads. The icon moves half as far as the finger. */
const TRIGGER_DISTANCE = scaleSize(64);

type PullToRefreshProps = RefreshControlProps & {
  /** The scrolling element. `ScrollView` passes it to its `refreshControl`. */
  children?: ReactElement<{style?: unknown}>;
};

/**
 * Reloads a list when the user pulls it down. `RefreshControl` does nothing in a browser, so this component wraps the
 * list and detects the pull itself, by touch or mouse. For keyboards and screen readers it has a button, which is
 * visible while it has the focus.
 */
export function PullToRefresh({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  style,
  children,
}: PullToRefreshProps) {
  const container = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const [isButtonShown, setButtonShown] = useState(false);

  const isIdle = useEffectEvent(() => !refreshing);
  const refresh = useEffectEvent(() => onRefresh?.());
  useEffect(
    () =>
      watchPull(container.current as unknown as HTMLElement, {
        isAllowed: () => isIdle(),
        onPull: distance => setPulled(Math.min(distance / 2, TRIGGER_DISTANCE * 1.25)),
        onRelease: distance => {
          setPulled(0);
          if (distance / 2 >= TRIGGER_DISTANCE) refresh();
        },
      }),
    [],
  );

  const isVisible = refreshing || pulled > 0 || isButtonShown;
  const isFarEnough = pulled >= TRIGGER_DISTANCE;
  return (
    <View ref={container} style={[style, styles.container]}>
      <View
        style={[
          styles.discArea,
          {
            top: progressViewOffset - DISC - 8,
            transform: [{translateY: refreshing || isButtonShown ? TRIGGER_DISTANCE : pulled}],
          },
        ]}
      >
        <SubTouchableOpacity
          accessibilityLabel={getAccessibilityLabel('refresh')}
          aria-busy={refreshing}
          onFocus={() => setButtonShown(true)}
          onBlur={() => setButtonShown(false)}
          // Not `disabled` while the list loads, because a browser removes the focus from a disabled button.
          onPress={() => !refreshing && onRefresh?.()}
          style={[styles.disc, !isVisible && styles.invisible]}
        >
          {refreshing ? (
            <ActivityIndicator size="small" color={ThemePalette.refreshTintColor} />
          ) : (
            <Icon
              name="refresh"
              size={scaleSize(20)}
              color={
                isFarEnough || isButtonShown ? ThemePalette.refreshTintColor : ColorPalette.textDescribeColor
              }
              style={{transform: [{rotate: `${(pulled / TRIGGER_DISTANCE) * 270}deg`}]}}
            />
          )}
        </SubTouchableOpacity>
      </View>
      {children &&
        // If a header covers the top of the list, the browser scrolls a focused row to below the header.
        cloneElement(children, {style: [styles.scroller, {scrollPaddingTop: progressViewOffset}]})}
    </View>
  );
}

const DISC = scaleSize(40);

const styles = StyleSheet.create({
  // The outer element has the style of the list, the inner one scrolls.
  container: {overflow: 'hidden'},
  scroller: {flex: 1, overflowX: 'hidden', overflowY: 'auto', overscrollBehaviorY: 'contain'} as object,
  discArea: {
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
  invisible: {opacity: 0},
});
