/*
 * Draws a tappable row with the avatar, a column of texts that takes the free width, and an arrow
 * at the end. A press anywhere on the row navigates through the `navigation` object handed in by
 * the parent. The row keeps no state, so what it shows follows directly from `user` and
 * `isMember`. A missing or empty name is replaced by `Constant.NO_DATA_SHOW`, so the column is not
 * left without text.
 */
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {Constant} from '@/foundation/config/constant';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {UserInfo} from '@/store/slices/mine';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `isMember` alone decides whether the role line is drawn. A user with a role but `isMember` false
 * shows just the name.
 */
type UserRowProps = {user: UserInfo; isMember: boolean; navigation: Navigation};

/** Shows the user's avatar and name, and for members of an organisation their role. Opens `AccountInfoPage`. */
export const UserRow = ({user, isMember, navigation}: UserRowProps) => (
  <SubTouchableOpacity onPress={() => navigateByMerge(navigation, 'AccountInfoPage')} style={styles.row}>
    <Avatar picture={user.photo} size={60} style={styles.portrait} />
    <View style={styles.texts}>
      <SubText t18 bold color={ColorPalette.white} numberOfLines={2}>
        {user.name || Constant.NO_DATA_SHOW}
      </SubText>
      {isMember && (
        <SubText t13 color={ColorPalette.white} numberOfLines={2} style={styles.role}>
          {parsDefaultRoleNameByRole(user.roleId, user.roleName)}
        </SubText>
      )}
    </View>
    <Icon name="arrow-into" size={scaleSize(18)} color={ColorPalette.white} />
  </SubTouchableOpacity>
);

/**
 * `flex: 1` on `texts` makes long names wrap between the portrait and the arrow instead of pushing
 * the arrow out of the row.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  portrait: {
    borderWidth: 2,
    borderColor: ColorPalette.white,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, marginLeft: spacing.s16},
  role: {marginTop: spacing.s4},
});
