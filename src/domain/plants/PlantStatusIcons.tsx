/** Whether the devices of a plant report, and whether it has alerts. A state that nobody knows has no icon. */
import {StyleSheet, View} from 'react-native';
import {PlantAlertStatusType, PlantCommStatusType, type PlantStatusItem} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';

type PlantStatusIconsProps = {networkStatus?: string; warningStatus?: string};

export const PlantStatusIcons = ({networkStatus, warningStatus}: PlantStatusIconsProps) => (
  <View style={styles.row}>
    <StatusIcon status={itemOf(PlantCommStatusType, networkStatus)} />
    <StatusIcon status={itemOf(PlantAlertStatusType, warningStatus)} />
  </View>
);

const StatusIcon = ({status}: {status?: PlantStatusItem}) =>
  status?.icon ? (
    <Icon
      name={status.icon as IconName}
      size={scaleSize(16)}
      color={status.iconColor}
      label={i18nt(status.title)}
    />
  ) : null;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', columnGap: spacing.s8},
});
