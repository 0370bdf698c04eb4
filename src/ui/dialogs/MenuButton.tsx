/*
 * Renders a button that measures its own place when pressed and then opens a menu anchored there.
 * The measured place doubles as the open state: while it is undefined no menu is rendered, and
 * closing means clearing it. The menu compares the room above and below the button, takes one
 * side, limits its height to the room there and scrolls if the rows need more. A pressed row is
 * reported back to the button component, which closes the menu before it informs the caller.
 */
import {useRef, useState, type ReactNode} from 'react';
import {ScrollView, StyleSheet, View, type Insets, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {measureInApp, type PositionInApp} from '@/ui/measureInApp';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {ModalFrame} from './ModalFrame';

export type MenuItem = {
  /** Unique within the menu. */
  tag: string;
  /** The translated text. */
  title: string;
  icon?: IconName;
  color?: string;
};

type MenuStyleProps = {
  /** Points. By default, the menu is as wide as its longest title, up to two thirds of the screen. */
  menuWidth?: number;
  rowHeight?: number;
  iconSize?: number;
  /**
   * Used for the frame around the menu, not for the menu itself. By default the backdrop is
   * transparent, but a press on it still closes the menu.
   */
  backdropColor?: string;
};

/**
 * `Item` is generic so that `onSelect` returns the caller's own type, including fields that the
 * menu does not know.
 */
type MenuButtonProps<Item extends MenuItem> = MenuStyleProps & {
  /** The name of the button and of the menu for screen readers. */
  label: string;
  items: readonly Item[];
  /** Called after the menu has closed, so it may open a dialog. */
  onSelect: (item: Item, index: number) => void;
  /** Extends the touch area of the button, in points. */
  hitSlop?: Insets;
  style?: StyleProp<ViewStyle>;
  /** The content of the button, such as an icon. */
  children: ReactNode;
};

/** A button that opens a small menu below it, or above it if there is not enough space. */
export function MenuButton<Item extends MenuItem>({
  label,
  items,
  onSelect,
  hitSlop,
  style,
  children,
  ...menuStyle
}: MenuButtonProps<Item>) {
  const button = useRef<View>(null);
  const [place, setPlace] = useState<PositionInApp>();
  const close = () => setPlace(undefined);

  return (
    <>
      <SubTouchableOpacity
        ref={button}
        accessibilityLabel={label}
        aria-expanded={place !== undefined}
        hitSlop={hitSlop}
        style={style}
        onPress={() => void measureInApp(button.current).then(setPlace)}
      >
        {hitSlop && <HitSlopArea {...hitSlop} />}
        {children}
      </SubTouchableOpacity>
      {place && (
        <ModalFrame
          placement="whole"
          label={label}
          backdropColor={menuStyle.backdropColor ?? ColorPalette.transparent}
          onPressBackdrop={close}
          onBackKey={close}
        >
          <Menu
            {...menuStyle}
            items={items}
            anchor={place}
            onSelect={(item, index) => {
              close();
              onSelect(item, index);
            }}
          />
        </ModalFrame>
      )}
    </>
  );
}

type MenuProps<Item> = MenuStyleProps & {
  items: readonly Item[];
  /**
   * `right` and `bottom` are distances from the right and lower edges of the application area, not
   * coordinates, so they can be used directly as absolute style values.
   */
  anchor: PositionInApp;
  onSelect: (item: Item, index: number) => void;
};

/**
 * The distance that the menu keeps from the edges of the application area, in addition to the
 * insets above and below.
 */
const EDGE = spacing.s8;

function Menu<Item extends MenuItem>({
  items,
  anchor,
  onSelect,
  menuWidth,
  rowHeight = scaleSize(44),
  iconSize = scaleSize(16),
}: MenuProps<Item>) {
  const insets = useInsets();
  const roomBelow = anchor.bottom - insets.bottom - EDGE;
  const roomAbove = anchor.top - insets.top - EDGE;
  // Below is preferred if all rows fit there, or if there is at least as much room as above. Three
  // rows of 44 need 132: with 150 below and 500 above, the menu opens below; with 100 below and
  // 500 above, it opens above; with 100 below and 60 above, it opens below and scrolls.
  // `rowHeight` is only a minimum, so titles with two lines can make the menu higher than this
  // estimate.
  const opensBelow = roomBelow >= Math.min(roomAbove, items.length * rowHeight);

  return (
    <View
      role="menu"
      style={[
        styles.menu,
        menuWidth ? {width: menuWidth} : styles.fitting,
        {right: Math.max(EDGE, anchor.right)},
        opensBelow
          ? {top: anchor.top + anchor.height, maxHeight: roomBelow}
          : {bottom: anchor.bottom + anchor.height, maxHeight: roomAbove},
      ]}
    >
      <ScrollView bounces={false}>
        {items.map((item, index) => (
          <SubTouchableOpacity
            key={item.tag}
            accessibilityRole="menuitem"
            style={[styles.row, {minHeight: rowHeight}, index > 0 && styles.line]}
            onPress={() => onSelect(item, index)}
          >
            {item.icon && <Icon name={item.icon} size={iconSize} color={item.color} />}
            <SubText t14 color={item.color} numberOfLines={2} style={styles.title}>
              {item.title}
            </SubText>
          </SubTouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `overflow` clips the rows to the rounded corners. `fitting` sets only a maximum width, so short
 * titles give a narrow menu; it also applies if `menuWidth` is 0.
 */
const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    borderRadius: radius.small,
    backgroundColor: ColorPalette.white,
    boxShadow: '0px 2px 12px rgba(0, 0, 0, 0.2)',
    overflow: 'hidden',
  },
  fitting: {maxWidth: (WINDOW_WIDTH * 2) / 3},
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, paddingHorizontal: spacing.s12},
  line: {borderTopWidth: 1, borderTopColor: '#EFEFF1'},
  title: {flexShrink: 1},
});
