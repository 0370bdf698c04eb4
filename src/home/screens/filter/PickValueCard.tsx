/*
 * Draws one pressable row with a title, the current value and an arrow. It does not pick anything
 * itself: `onCardPress` has to start the selection, and the caller passes the result back as
 * `value`.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PickValueCardProps = {title: string; value?: string; onCardPress: () => void};

/** A section of a filter whose value the user selects on another page. */
export const PickValueCard = ({title, value = '', onCardPress}: PickValueCardProps) => (
  <SubTouchableOpacity onPress={onCardPress} style={styles.card}>
    <SubText t14 bold numberOfLines={2} style={styles.title}>
      {title}
    </SubText>
    <SubText t13 numberOfLines={2} color={ColorPalette.f707487} style={styles.value}>
      {value}
    </SubText>
    <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f92959C} />
  </SubTouchableOpacity>
);

/**
 * The value fills the space between title and arrow and is aligned right, so a short value sits
 * next to the arrow.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    columnGap: spacing.s12,
    paddingVertical: spacing.s16,
    paddingHorizontal: spacing.s20,
  },
  title: {maxWidth: '40%'},
  value: {flex: 1, textAlign: 'right'},
});
