/*
 * Draws one small icon for each item that `getPlantStatusItems` finds for the two states of a
 * plant. An unknown state leaves no gap, and if both are unknown the row is empty. The translated
 * title becomes the icon's label.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {getPlantStatusItems, type PlantStatusFields} from './getPlantStatusItems';

/** Icons for the connection status and the alert status of a plant. */
export const PlantStatusIcons = (states: PlantStatusFields) => (
  <View style={styles.row}>
    {getPlantStatusItems(states).map(({icon, iconColor, title}) => (
      <Icon key={title} name={icon as IconName} size={scaleSize(16)} color={iconColor} label={i18nt(title)} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', columnGap: spacing.s8},
});
