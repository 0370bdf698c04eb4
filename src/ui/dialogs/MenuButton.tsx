/** A button from which a small menu hangs: below it, or above where there is no room. */
import {useRef, useState, type ReactNode} from 'react';
import {ScrollView, StyleSheet, View, type Insets, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {placeInApp, type Place} from '@/ui/placeInApp';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {TouchMargin} from '@/ui/widgets/TouchMargin';
import {ModalFrame} from './ModalFrame';

export type MenuItem = {
  /** Tells the items of a menu apart. */
  tag: string;
  /** As it is shown. */
  title: string;
  icon?: IconName;
  color?: string;
};

type MenuLook = {
  /** Without it the menu is as wide as its longest title, up to two thirds of the screen. */
  menuWidth?: number;
  rowHeight?: number;
  iconSize?: number;
  veilColor?: string;
};

type MenuButtonProps<Item extends MenuItem> = MenuLook & {
  /** What a screen reader calls the button and the menu. */
  label: string;
  items: readonly Item[];
  /** Runs once the menu has gone, so it may open a dialog. */
  onChoose: (item: Item, index: number) => void;
  /** How far beyond what it shows the button can be pressed. */
  reach?: Insets;
  style?: StyleProp<ViewStyle>;
  /** What the button shows. */
  children: ReactNode;
};

export function MenuButton<Item extends MenuItem>({
  label,
  items,
  onChoose,
  reach,
  style,
  children,
  ...look
}: MenuButtonProps<Item>) {
  const button = useRef<View>(null);
  const [place, setPlace] = useState<Place>();
  const close = () => setPlace(undefined);

  return (
    <>
      <SubTouchableOpacity
        ref={button}
        accessibilityLabel={label}
        aria-expanded={place !== undefined}
        hitSlop={reach}
        style={style}
        onPress={() => void placeInApp(button.current).then(setPlace)}
      >
        {reach && <TouchMargin {...reach} />}
        {children}
      </SubTouchableOpacity>
      {place && (
        <ModalFrame
          place="whole"
          label={label}
          veilColor={look.veilColor ?? ColorPalette.transparent}
          onPressVeil={close}
          onBackKey={close}
        >
          <Menu
            {...look}
            items={items}
            anchor={place}
            onChoose={(item, index) => {
              close();
              onChoose(item, index);
            }}
          />
        </ModalFrame>
      )}
    </>
  );
}

type MenuProps<Item> = MenuLook & {
  items: readonly Item[];
  anchor: Place;
  onChoose: (item: Item, index: number) => void;
};

const EDGE = spacing.s8;

function Menu<Item extends MenuItem>({
  items,
  anchor,
  onChoose,
  menuWidth,
  rowHeight = scaleSize(44),
  iconSize = scaleSize(16),
}: MenuProps<Item>) {
  const insets = useInsets();
  const roomBelow = anchor.bottom - insets.bottom - EDGE;
  const roomAbove = anchor.top - insets.top - EDGE;
  const hangsBelow = roomBelow >= Math.min(roomAbove, items.length * rowHeight);

  return (
    <View
      role="menu"
      style={[
        styles.menu,
        menuWidth ? {width: menuWidth} : styles.fitting,
        {right: Math.max(EDGE, anchor.right)},
        hangsBelow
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
            onPress={() => onChoose(item, index)}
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
