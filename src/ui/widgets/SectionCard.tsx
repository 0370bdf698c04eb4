/*
 * Provides a white card with an optional heading, and a text that pairs a value with a smaller
 * unit.
 */
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/**
 * Allows `false`, so that a caller can write `condition && style`.
 */
export type SectionStyle = StyleProp<ViewStyle> | false;

type SectionCardProps = {title?: string; style?: SectionStyle; children: ReactNode};

/** A card for values that belong together. */
export const SectionCard = ({title, style, children}: SectionCardProps) => (
  <View style={[styles.card, style]}>
    {title ? (
      <SubText t15 bold accessibilityRole="header">
        {title}
      </SubText>
    ) : null}
    {children}
  </View>
);

/**
 * A missing value also drops the unit and replaces `color` with grey, so callers need not handle
 * that case themselves.
 */
type ValueWithUnitProps = {
  value?: string | number | null;
  unit?: string | null;
  color: string;
  isNarrow?: boolean;
};

/** A value with its unit, or "--" if the value is missing. */
export function ValueWithUnit({value, unit, color, isNarrow = false}: ValueWithUnitProps) {
  // `== null` matches undefined too, and a value that already is the placeholder text counts as
  // missing. Zero does not: 0 with the unit "%" shows "0 %", while null with the same unit shows
  // only the placeholder.
  const isMissing = value == null || value === Constant.NO_DATA_SHOW;
  return (
    <SubText t13={isNarrow} t14={!isNarrow} color={isMissing ? ColorPalette.f707487 : color}>
      {isMissing ? Constant.NO_DATA_SHOW : value}
      {!isMissing && unit ? (
        <SubText t11 color={ColorPalette.f707487}>
          {` ${unit}`}
        </SubText>
      ) : null}
    </SubText>
  );
}

const styles = StyleSheet.create({
  card: {
    rowGap: spacing.s12,
    marginBottom: spacing.s12,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
});
