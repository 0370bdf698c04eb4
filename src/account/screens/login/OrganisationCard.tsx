/*
 * Draws one selectable card with the name of an organisation, its business category if that is
 * known, and a check mark. The card holds no state: the parent passes in whether it is selected
 * and reacts to the press, so keeping a single card selected is up to the parent.
 */
import {StyleSheet, View} from 'react-native';
import {getBusinessCategoryList} from '@/foundation/enums/business';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import type {OrgListEntry} from '@/store/slices/mine';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';

type OrganisationCardProps = {organisation: OrgListEntry['org']; isSelected: boolean; onPress: () => void};

/** An organisation that the user can select after signing in. */
export function OrganisationCard({organisation, isSelected, onPress}: OrganisationCardProps) {
  // The entry stores only the value of its category, so the title is looked up in the list. If
  // nothing is found, the second line is left out and the name stands alone.
  const category = findItem(getBusinessCategoryList(), organisation.category);
  return (
    <UnthrottledTouchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      activeOpacity={0.75}
      onPress={onPress}
      style={[styles.card, isSelected && styles.chosenCard]}
    >
      <View style={styles.texts}>
        <SubText t15 color={ColorPalette.textLightBlack} style={styles.name}>
          {organisation.name}
        </SubText>
        {category && (
          <SubText t13 color={ColorPalette.f777B88} style={styles.category}>
            {i18nt(category.title)}
          </SubText>
        )}
      </View>
      {/* Transparent instead of missing, so that selecting the card does not change the line breaks of the name. */}
      <Icon
        name="xuanzhong-blue"
        size={scaleSize(20)}
        color={isSelected ? ThemePalette.themeColor : ColorPalette.transparent}
      />
    </UnthrottledTouchable>
  );
}

/**
 * The border is 1 wide in both states and merely takes the background colour while the card is not
 * selected. Adding it on selection would shift the content. The row aligns to its end, which puts
 * the check mark at the bottom, while the texts centre themselves.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: scaleSize(72),
    marginBottom: spacing.s12,
    padding: spacing.s16,
    borderWidth: 1,
    borderRadius: radius.card,
    borderColor: ColorPalette.backgroundColor,
    backgroundColor: ColorPalette.backgroundColor,
  },
  chosenCard: {borderColor: ThemePalette.themeColor, backgroundColor: ThemePalette.themeColor8},
  texts: {flex: 1, alignSelf: 'center', marginRight: spacing.s8},
  name: {fontWeight: '500'},
  category: {marginTop: spacing.s4},
});
