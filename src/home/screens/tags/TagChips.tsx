/** Buttons and styles for the pages that edit a plant's tags. */
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type TagChipProps = {value?: string | null; onPress?: () => void; containerStyle?: StyleProp<ViewStyle>};

/** The service may return a tag without a name. */
const getTagName = (value: string | null | undefined) => String(value ?? '').trim();

const HEIGHT = scaleSize(32);
const hitSlop = getVerticalHitSlop(HEIGHT);

type ChipProps = Omit<TagChipProps, 'value'> & {accessibilityLabel?: string; children: ReactNode};

const Chip = ({onPress, containerStyle, children, ...chip}: ChipProps) => (
  <SubTouchableOpacity
    {...chip}
    activeOpacity={onPress ? 0.2 : 1}
    hitSlop={hitSlop}
    onPress={onPress}
    style={[styles.chip, containerStyle]}
  >
    <HitSlopArea {...hitSlop} />
    {children}
  </SubTouchableOpacity>
);

/** A tag that the plant has. A press removes it from the plant. */
export const SelectedTag = ({value, ...chip}: TagChipProps) => (
  <Chip {...chip}>
    <SubText t14 numberOfLines={1} color={ColorPalette.white} style={styles.name}>
      {getTagName(value)}
    </SubText>
    <Icon
      name="delete"
      size={scaleSize(15)}
      color={ColorPalette.white}
      label={getAccessibilityLabel('remove')}
    />
  </Chip>
);

/**
 * A button that adds the tag with the name `value` to the plant. Without `value` it shows "＋" and opens the page that
 * adds tags.
 */
export const AddTag = ({value, containerStyle, ...chip}: TagChipProps) => (
  <Chip
    {...chip}
    accessibilityLabel={[i18nt('tagaddmainpage_1'), value].filter(Boolean).join(': ')}
    containerStyle={[styles.neutral, containerStyle]}
  >
    <SubText t14 theme numberOfLines={1} style={styles.sign}>
      {getTagName(value ?? '＋')}
    </SubText>
  </Chip>
);

/** Style of a container for tags, which wrap to the next line. */
export const tagRowStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  gap: spacing.s12,
  paddingHorizontal: spacing.s16,
} as const;

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    minWidth: scaleSize(75),
    maxWidth: '100%',
    height: HEIGHT,
    paddingHorizontal: spacing.s12,
    borderRadius: HEIGHT / 2,
    backgroundColor: ThemePalette.themeColor,
  },
  name: {flexShrink: 1},
  neutral: {backgroundColor: ColorPalette.fF2F3F7},
  sign: {flexShrink: 1, fontWeight: '600'},
});
