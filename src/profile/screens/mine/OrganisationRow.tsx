/*
 * Draws a pressable card with logo, name and arrow. It reads nothing from the store, so the parent
 * decides which organisation is shown and has to pass the new object after a change.
 */
import {StyleSheet} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {Constant} from '@/foundation/config/constant';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {Organization} from '@/store/slices/mine';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';
import {ElevatedCard} from '@/ui/widgets/ElevatedCard';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * Only `navigation` is taken from the screen props, so a page can embed the row without passing
 * its `route`.
 */
type OrganisationRowProps = {organization: Organization} & Pick<ScreenProps, 'navigation'>;

/** Shows the organisation of the current view, and opens its page. */
export const OrganisationRow = ({organization, navigation}: OrganisationRowProps) => (
  <ElevatedCard>
    <SubTouchableOpacity onPress={() => navigateByMerge(navigation, 'BusinessInfoPage')} style={styles.row}>
      <Avatar picture={organization.logo} defaultPicture={Constant.DEFAULT_IMAGE.BUSINESS_LOGO} />
      <SubText t15 numberOfLines={3} style={styles.name}>
        {organization.name}
      </SubText>
      <Icon name="arrow-into" size={scaleSize(18)} color={ColorPalette.fC9CACA} />
    </SubTouchableOpacity>
  </ElevatedCard>
);

/**
 * With `flex: 1` the name takes the space between logo and arrow. A long name therefore wraps, up
 * to the three lines allowed above, instead of pushing the arrow out of the card.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', padding: spacing.s16},
  name: {flex: 1, marginHorizontal: spacing.s12},
});
