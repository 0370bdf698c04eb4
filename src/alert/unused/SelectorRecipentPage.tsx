/*
 * Draws a bar that looks like a search field above two titled rows, all in one scrolling page. The
 * bar holds only an icon and a text, not an input: a press leads through `navigateByMerge` to
 * `SearchRecipentPage`, which has the real search field. The Chinese labels mean "search members",
 * "select by organisation structure" and "select by role".
 */
import {ScrollView, StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {BottomInset} from '@/ui/lists/BottomInset';
import {SubText} from '@/ui/text/SubText';
import {Divider} from '@/ui/widgets/Divider';
import {SettingItem} from '@/ui/widgets/SettingItem';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** Will select recipients of notifications by search, department or role. Only the search opens a page so far. */
export const SelectorRecipentPage = ({navigation}: ScreenProps) => (
  <ScrollView style={CommonStyles.container}>
    <SubTouchableOpacity
      onPress={() => navigateByMerge(navigation, 'SearchRecipentPage')}
      style={styles.search}
    >
      <Icon name="seek" size={scaleSize(16)} color={ColorPalette.f92959C} />
      <SubText t14 color={ColorPalette.f707487}>
        搜索成员
      </SubText>
    </SubTouchableOpacity>
    <SettingItem leftTitle="按组织架构选择" />
    <Divider />
    <SettingItem leftTitle="按角色选择" />
    <BottomInset />
  </ScrollView>
);

/**
 * `minHeight` keeps the bar tall enough to tap, and still lets it grow if the text is larger.
 */
const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: touchTarget,
    margin: spacing.s16,
    paddingHorizontal: spacing.s12,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.imageBgColor,
  },
});
