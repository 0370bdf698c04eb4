import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {PickerField} from '@/common/forms/PickerField';
import type {Navigation} from '@/common/navigation/rootStack';
import {showActionSheet} from '@/common/phone/actionSheet';
import {i18nt} from '@/foundation/i18n/i18n';
import {getUpgradeModeTitle} from '@/maintenance/firmwareTexts';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';
import {TipButton} from '@/ui/widgets/TipButton';
import {type StartUpgradeOptions, useStartUpgrade} from './useStartUpgrade';

/** The form that starts an upgrade. It keeps its values if the service refuses the upgrade. */
export function FirmwareOperationCard({
  navigation,
  ...upgrade
}: StartUpgradeOptions & {navigation: Navigation}) {
  const {device, form} = upgrade;
  const {pack, modes, mode, minutes} = form;
  const {start, isSending} = useStartUpgrade(upgrade);

  const chooseMode = () => {
    const offered =
      modes?.map(one => ({desc: getUpgradeModeTitle(one), color: ThemePalette.themeColor})) ?? [];
    showActionSheet({
      options: [...offered, {desc: i18nt('all13'), color: ColorPalette.f92959C}],
      onItemClicked: index => modes?.[index] && form.chooseMode(modes[index]),
    });
  };

  return (
    <SectionCard title={i18nt('firmware_update_operation_title')}>
      <PickerField
        title={i18nt('firmware_update_package')}
        value={pack?.name}
        placeholder={i18nt('firmware_update_package_select')}
        onPress={() => navigation.push('ChooseFirmWarePackagePage', {productId: device.productId})}
      />
      {(modes || form.reloadModes) && (
        <PickerField
          title={i18nt('firmware_update_way')}
          value={mode && getUpgradeModeTitle(mode)}
          placeholder={i18nt(form.reloadModes ? 'HRefreshListView_88_1_1' : 'firmware_update_way_select')}
          onPress={form.reloadModes ?? chooseMode}
        />
      )}
      <TitleInputField
        {...formFieldDefaults}
        title={i18nt('firmware_update_overtime')}
        titleItem={
          <View style={styles.tip}>
            <TipButton
              subject={i18nt('firmware_update_overtime')}
              title={i18nt('firmware_overtime_dialog_title')}
              content={`${i18nt('firmware_overtime_dialog_1')}\n\n${i18nt('firmware_overtime_dialog_2')}`}
            />
          </View>
        }
        placeholder={i18nt('firmware_update_overtime_placeholder')}
        value={minutes}
        onChangeText={form.typeMinutes}
        keyboardType="number-pad"
        maxLength={2}
        clearButtonMode="never"
        rightItem={
          <SubText t14 color={ColorPalette.f707487}>
            {i18nt('firmware_minute')}
          </SubText>
        }
      />
      <ActiveButton
        title={i18nt('firmware_update_start')}
        icon={isSending && <ActivityIndicator size="small" color={ColorPalette.white} style={styles.busy} />}
        aria-busy={isSending}
        style={styles.start}
        onPress={start}
      />
    </SectionCard>
  );
}

const styles = StyleSheet.create({
  tip: {marginLeft: spacing.s4},
  start: {marginTop: spacing.s8},
  // Absolute, so that the title does not move when the spinner appears.
  busy: {position: 'absolute', right: spacing.s8, top: -10},
});
