/** The chips in which tags are drawn. */
import type {ReactNode} from 'react';
import {StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {spoken} from '@/foundation/i18n/spoken';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {reachUpAndDown, TouchMargin, touchReach} from '@/ui/widgets/TouchMargin';

type TagChipProps = {value?: string | null; onPress?: () => void; containerStyle?: StyleProp<ViewStyle>};

/** Nobody promises that a tag has a name. */
const nameOf = (value: string | null | undefined) => String(value ?? '').trim();

const HEIGHT = scaleSize(20);
const reach = {top: touchReach(HEIGHT) / 2, bottom: touchReach(HEIGHT) / 2};
const LARGE_HEIGHT = scaleSize(32);
const largeReach = reachUpAndDown(LARGE_HEIGHT);

type ListChipProps = TagChipProps & {color: string; style: ViewStyle};

const ListChip = ({value, color, style, containerStyle, onPress}: ListChipProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={1}
    hitSlop={reach}
    onPress={onPress}
    style={[styles.chip, style, containerStyle]}
  >
    <TouchMargin {...reach} />
    <SubText t10 numberOfLines={1} color={color}>
      {nameOf(value)}
    </SubText>
  </TouchableOpacity>
);

/** A tag in a row of the plant list. */
export const ListTag = (chip: TagChipProps) => (
  <ListChip {...chip} color={ColorPalette.f707487} style={styles.tag} />
);

/** The way to more tags in a row of the plant list. */
export const ListAddTag = (chip: TagChipProps) => (
  <ListChip {...chip} color={ThemePalette.themeColor} style={styles.add} />
);

type LargeChipProps = Omit<TagChipProps, 'value'> & {accessibilityLabel?: string; children: ReactNode};

const LargeChip = ({onPress, containerStyle, children, ...chip}: LargeChipProps) => (
  <SubTouchableOpacity
    {...chip}
    activeOpacity={onPress ? 0.2 : 1}
    hitSlop={largeReach}
    onPress={onPress}
    style={[styles.largeChip, containerStyle]}
  >
    <TouchMargin {...largeReach} />
    {children}
  </SubTouchableOpacity>
);

/** A tag of the plant whose tags are edited. A press takes it off the plant. */
export const SelectedTag = ({value, ...chip}: TagChipProps) => (
  <LargeChip {...chip}>
    <SubText t14 numberOfLines={1} color={ColorPalette.white} style={styles.name}>
      {nameOf(value)}
    </SubText>
    <Icon name="delete" size={scaleSize(15)} color={ColorPalette.white} label={spoken('remove')} />
  </LargeChip>
);

/** Gives the plant a further tag: the one that it names, or else one that is still to be made. */
export const AddTag = ({value, containerStyle, ...chip}: TagChipProps) => (
  <LargeChip
    {...chip}
    accessibilityLabel={[i18nt('tagaddmainpage_1'), value].filter(Boolean).join(': ')}
    containerStyle={[styles.neutral, containerStyle]}
  >
    <SubText t14 theme numberOfLines={1} style={styles.sign}>
      {nameOf(value ?? '＋')}
    </SubText>
  </LargeChip>
);

/** Chips side by side, in as many lines as they need. */
export const tagRow = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: spacing.s12,
  paddingHorizontal: spacing.s16,
} as const;

const styles = StyleSheet.create({
  chip: {
    maxWidth: scaleSize(150),
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: spacing.s8,
    borderRadius: HEIGHT / 2,
    borderWidth: StyleSheet.hairlineWidth,
  },
  tag: {borderColor: ColorPalette.divideLine, backgroundColor: ColorPalette.backgroundColor},
  add: {borderColor: ThemePalette.themeColor},
  largeChip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    minWidth: scaleSize(75),
    maxWidth: '100%',
    height: LARGE_HEIGHT,
    paddingHorizontal: spacing.s12,
    borderRadius: LARGE_HEIGHT / 2,
    backgroundColor: ThemePalette.themeColor,
  },
  name: {flexShrink: 1},
  neutral: {backgroundColor: ColorPalette.fF2F3F7},
  sign: {flexShrink: 1, fontWeight: '600'},
});
