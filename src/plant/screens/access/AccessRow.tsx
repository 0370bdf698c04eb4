import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import type {IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {PersonRow} from '@/ui/widgets/PersonRow';

export type Access = {
  id: number | string;
  name?: string;
  photo?: string;
  roleName?: string;
  /** Undefined if the account may not change the role. */
  onChangeRole?: () => void;
  /** Undefined if the account may not remove the access. */
  onRemove?: () => void;
  /** True while the access is being removed. */
  isRemovalPending?: boolean;
};

type AccessRowProps = Access & {defaultPicture?: ImageSourcePropType};

/**
 * A user, organisation or member with access to the plant, with their role, and buttons that change the role and remove
 * the access.
 */
export function AccessRow({
  name,
  roleName,
  onChangeRole,
  onRemove,
  isRemovalPending,
  ...picture
}: AccessRowProps) {
  const button = (icon: IconName, action: string, onPress: () => void) => (
    <IconButton
      icon={icon}
      label={`${withColonAndSpace(action)}${name || Constant.NO_DATA_SHOW}`}
      iconProps={{size: scaleSize(20), color: ColorPalette.f92959C}}
      disabled={isRemovalPending}
      onPress={onPress}
    />
  );
  return (
    <PersonRow
      {...picture}
      name={name}
      details={
        roleName && (
          <SubText t12 color={ColorPalette.f707487}>
            {roleName}
          </SubText>
        )
      }
    >
      <View style={styles.buttons}>
        {onChangeRole && button('edit', i18nt('manage237'), onChangeRole)}
        {onRemove && button('a-cleanup', getAccessibilityLabel('remove'), onRemove)}
      </View>
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  // The touch areas of the buttons are larger than the buttons. Phones ignore touches outside the parent view, so its
  // padding has to include these areas.
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s24,
    margin: -spacing.s12,
    padding: spacing.s12,
  },
});
