/*
 * Lists facts about an upgrade as pairs of a small name and a value below it. `getFailureDetail`
 * builds one such pair from the error of an order and gives it the colour of the failed status.
 * `UpgradeDetails` draws whatever pairs it gets, in their order.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {FirmwareUpdateStatus} from '@/maintenance/firmwareStatus';
import {parseeFirmwareUpdateErrorReason} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/** Returns the reason why an upgrade has failed, to be shown in red. */
export const getFailureDetail = ({error}: FirmwareOrder): UpgradeDetail => ({
  name: i18nt('firmware_update_fail_reason'),
  value: parseeFirmwareUpdateErrorReason(error),
  color: FirmwareUpdateStatus.FAIL.textColor,
});

/**
 * Names have to be unique within a list, because they are the keys of the rows. `color` applies to
 * the value only; the name keeps its grey.
 */
type UpgradeDetail = {name: string; value: string; color?: string};

/** The details of an upgrade. Each value is below its name. */
export const UpgradeDetails = ({details}: {details: readonly UpgradeDetail[]}) => (
  <View style={styles.details}>
    {details.map(({name, value, color = ColorPalette.textTitleColor}) => (
      <View key={name} style={styles.detail}>
        <SubText t12 color={ColorPalette.f707487}>
          {name}
        </SubText>
        <SubText t14 color={color} style={styles.value}>
          {value}
        </SubText>
      </View>
    ))}
  </View>
);

/**
 * Digits of equal width keep a changing number, such as a time, from jumping sideways.
 */
const styles = StyleSheet.create({
  details: {rowGap: spacing.s12},
  detail: {rowGap: spacing.s4},
  value: {fontVariant: ['tabular-nums']},
});
