/*
 * Turns the name of an action into a coloured icon on a disc, and draws nothing for a name that is
 * not in its table.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {Icon, type IconName} from '@/ui/icons/Icon';

/**
 * `satisfies` checks the values against `IconName`, while `as const` keeps the literal keys from
 * which `OperationIconName` is derived.
 */
const icons = {
  more_add: 'tianjiamoban',
  more_auth: 'Authorization',
  more_edit: 'edit',
  more_delete: 'a-cleanup',
  more_layout: 'Overview',
} as const satisfies Record<string, IconName>;

export type OperationIconName = keyof typeof icons;

/** The icon of an action, on a tinted disc. Both are red for a deletion. */
export function OperationIcon({image}: {image: string}) {
  // `image` is any string, so this check is what makes the cast below hold. `in` would also accept
  // inherited names such as `toString`.
  if (!Object.hasOwn(icons, image)) return null;
  const isDelete = image === 'more_delete';
  return (
    <View style={styles.picture}>
      <View style={[styles.disc, isDelete && styles.deleteDisc]}>
        <Icon
          name={icons[image as OperationIconName]}
          size={scaleSize(24)}
          color={isDelete ? ColorPalette.red : ThemePalette.themeColor}
        />
      </View>
    </View>
  );
}

/**
 * The radius of 26 is half of 52, which makes the disc a circle.
 */
const styles = StyleSheet.create({
  picture: {width: scaleSize(66), height: scaleSize(66), alignItems: 'center', justifyContent: 'center'},
  disc: {
    width: scaleSize(52),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(26),
    backgroundColor: ThemePalette.themeColor10,
  },
  deleteDisc: {backgroundColor: `${ColorPalette.red}1A`},
});
