/*
 * Shows the chosen role in a picker row and leaves the choosing to `onPress`. A tip button with
 * the role's description joins the title if there is one to show.
 */
import {StyleSheet, View} from 'react-native';
import {PickerField} from '@/common/forms/PickerField';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Role} from '@/store/slices/role';
import {spacing} from '@/theme/spacing';
import {TipButton} from '@/ui/widgets/TipButton';

/** The field for the role that a new account gets in the plant. */
export function RoleField({role, onPress}: {role: Role | undefined; onPress: () => void}) {
  const title = i18nt('plant121');
  // Without a role, the empty object leaves `roleName` undefined and gives `description` the
  // placeholder, so the row has no value and no tip.
  const {roleName, description = Constant.NO_DATA_SHOW} = role ?? {};
  return (
    <PickerField
      title={title}
      mustInput
      titleItem={
        description !== Constant.NO_DATA_SHOW && (
          <View style={styles.tip}>
            <TipButton subject={title} content={description} />
          </View>
        )
      }
      value={roleName}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({tip: {marginLeft: spacing.s4}});
