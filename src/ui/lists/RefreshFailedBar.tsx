import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Warns above a list or a page that a reload has failed, so the data below is outdated. A press tries again. */
export const RefreshFailedBar = ({onPress}: {onPress: () => void}) => (
  <SubTouchableOpacity onPress={onPress} style={styles.bar}>
    <Icon name="refresh" size={scaleSize(16)} color={ColorPalette.orange} />
    <SubText t13 style={styles.text}>
      {i18nt('index_80_1_1')}
    </SubText>
  </SubTouchableOpacity>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.fFDF7EA,
  },
  text: {flexShrink: 1},
});
