/*
 * Looks up two status codes from the store in their lists of items and draws a row with an icon
 * and a title for each one that is found. The rows are independent of each other, so one can be
 * shown without the other. If all devices are offline, the first row also gets a button that
 * explains this in a dialog.
 */
import {StyleSheet, View} from 'react-native';
import {PlantAlertStatusType, PlantCommStatusType, type PlantStatusItem} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';

/**
 * Shows whether the devices of the open plant are online, and whether it has alerts. Unknown statuses are not shown.
 */
export function PlantStatus() {
  // The two statuses are selected separately, so each selector returns a plain value and the
  // component renders again only if one of them changes.
  const networkStatus = useAppSelector(state => state.plantDetail.networkStatus);
  const warningStatus = useAppSelector(state => state.plantDetail.warningStatus);
  return (
    <View style={styles.rows}>
      <StatusRow status={findItem(PlantCommStatusType, networkStatus)}>
        {networkStatus === PlantCommStatusType.ALL_OFFLINE.key && (
          <IconButton
            icon="interpretation"
            label={i18nt('alert_level_1')}
            iconProps={{size: scaleSize(16), color: ColorPalette.f6B6B6B}}
            onPress={() =>
              Dialog.showSingleOptionDialog({
                title: i18nt('alert_level_1'),
                content: i18nt('plant_all_device_offline_tip'),
              })
            }
          />
        )}
      </StatusRow>
      <StatusRow status={findItem(PlantAlertStatusType, warningStatus)} />
    </View>
  );
}

/**
 * Draws nothing if the status was not found or if its key is empty or 0. The children sit after
 * the title, and they disappear together with the row.
 */
const StatusRow = ({status, children}: {status?: PlantStatusItem; children?: React.ReactNode}) =>
  status?.key ? (
    <View style={styles.row}>
      <Icon name={status.icon as IconName} size={scaleSize(16)} color={status.iconColor} />
      <SubText t11 color={ColorPalette.f6B6B6B} numberOfLines={1} style={styles.title}>
        {i18nt(status.title)}
      </SubText>
      {children}
    </View>
  ) : null;

/**
 * With `box-none`, the container itself takes no touches, so those between the rows reach what
 * lies behind, while the button still works. `flexShrink` lets a long title be cut off instead of
 * pushing the button out of the row.
 */
const styles = StyleSheet.create({
  rows: {rowGap: spacing.s8, pointerEvents: 'box-none'},
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  title: {flexShrink: 1},
});
