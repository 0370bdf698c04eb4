/** Who is signed in and, for a member of an organisation, in which role. */
import {StyleSheet, View} from 'react-native';
import {parsDefaultRoleNameByRole} from '@/domain/parties/defaultRoles';
import {Constant} from '@/foundation/config/constant';
import type {UserInfo} from '@/store/slices/mine';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {Avatar} from '@/ui/widgets/Avatar';

type UserRowProps = {user: UserInfo; isMember: boolean};

export const UserRow = ({user, isMember}: UserRowProps) => (
  <View style={styles.row}>
    <Avatar picture={user.photo} size={60} style={styles.portrait} />
    <View style={styles.texts}>
      <SubText t18 bold color={ColorPalette.white} accessibilityRole="header" numberOfLines={2}>
        {user.name || Constant.NO_DATA_SHOW}
      </SubText>
      {isMember && (
        <SubText t13 color={ColorPalette.white} numberOfLines={2} style={styles.role}>
          {parsDefaultRoleNameByRole(user.roleId, user.roleName)}
        </SubText>
      )}
    </View>
  </View>
);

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
