/** What is known of an upgrade, each value below its name. */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {FirmwareUpdateStatus} from '@/maintenance/firmwareStatus';
import {parseeFirmwareUpdateErrorReason} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';

/** Why it failed, in red. */
export const failureOf = ({error}: FirmwareOrder): Fact => ({
  name: i18nt('firmware_update_fail_reason'),
  value: parseeFirmwareUpdateErrorReason(error),
  color: FirmwareUpdateStatus.FAIL.textColor,
});

/**
 * `name` is also the React key of its row, so two facts in one list must not share a name. Without
 * a `color`, the value gets the normal title colour.
 */
type Fact = {name: string; value: string; color?: string};

/**
 * Keeps the order of the array and leaves nothing out: a fact with an empty value still shows its
 * name. Callers have to drop facts that they don't want to show.
 */
export const OrderFacts = ({facts}: {facts: readonly Fact[]}) => (
  <View style={styles.facts}>
    {facts.map(({name, value, color = ColorPalette.textTitleColor}) => (
      <View key={name} style={styles.fact}>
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
 * `tabular-nums` gives all digits the same width, so a value doesn't shift when its digits change.
 */
const styles = StyleSheet.create({
  facts: {rowGap: spacing.s12},
  fact: {rowGap: spacing.s4},
  value: {fontVariant: ['tabular-nums']},
});
