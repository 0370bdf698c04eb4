/** Who is signed in and, for a member of an organisation, in which role. */
import {StyleSheet, View} from 'react-native';
import type {UserInfo} from '@/store/slices/mine';
import {Constant} from '@/foundation/config/constant';
import {parsDefaultRoleNameByRole} from '@/organisation/defaultRoles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubImage} from '@/ui/widgets/SubImage';

type UserRowProps = {user: UserInfo; isMember: boolean};

export const UserRow = ({user, isMember}: UserRowProps) => (
  <View style={styles.row}>
    <SubImage
      source={{uri: user.photo}}
      defaultUrl={Constant.DEFAULT_IMAGE.USER_AVATAR}
      style={styles.portrait}
    />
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

const PORTRAIT_SIZE = scaleSize(60);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  portrait: {
    width: PORTRAIT_SIZE,
    height: PORTRAIT_SIZE,
    borderWidth: 2,
    borderRadius: PORTRAIT_SIZE / 2,
    borderColor: ColorPalette.white,
    backgroundColor: ColorPalette.white,
  },
  texts: {flex: 1, marginLeft: spacing.s16},
  role: {marginTop: spacing.s4},
});
