/*
 * Draws one entry of the permission list: an icon beside a title with a description below it. The
 * entry supplies message keys, which are translated here on each render, so the texts need no
 * language of their own.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import type {PermissionText} from './permissionTexts';

/** Shows a permission of the application and what it is needed for. */
export const PermissionRow = ({icon, title, description}: PermissionText) => (
  <View style={styles.row}>
    <Icon name={icon} size={scaleSize(38)} color={ThemePalette.themeColor} />
    <View style={styles.texts}>
      <SubText t15>{i18nt(title)}</SubText>
      <SubText t13 color={ColorPalette.f707487} numberOfLines={10} style={styles.description}>
        {i18nt(description)}
      </SubText>
    </View>
  </View>
);

/**
 * `flex: 1` keeps the texts within the row's width so that long descriptions wrap. The line height
 * goes through `setFontSize`.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s16, padding: spacing.s16},
  texts: {flex: 1, rowGap: spacing.s4},
  description: {lineHeight: setFontSize(18)},
});
