import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {FirmwareUpdateStatus, parseeFirmwareUpdateStatus} from '@/maintenance/firmwareStatus';
import {formatOrderTime} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {DividingLine} from '@/ui/widgets/DividingLine';
import {getFailureDetail, UpgradeDetails} from './UpgradeDetails';

/** An upgrade in the upgrade log of a device. */
export function FirmwareLogRow({item}: {item: FirmwareOrder}) {
  const {firmwareName, versionKeyName, deviceTimezone: zone, createTime, updateTime, createByName} = item;
  const status = parseeFirmwareUpdateStatus(item.status);
  return (
    <View style={styles.card}>
      <View>
        <View style={styles.head}>
          <SubText t15 bold shouldShowPlaceholder numberOfLines={1} style={styles.name}>
            {firmwareName}
          </SubText>
          <View style={[styles.badge, {backgroundColor: status.backgroundColor}]}>
            <SubText t12 color={status.textColor}>
              {i18nt(status.title)}
            </SubText>
          </View>
        </View>
        <SubText t12 shouldShowPlaceholder color={ColorPalette.f707487}>
          {versionKeyName}
        </SubText>
      </View>
      <DividingLine />
      <UpgradeDetails
        details={[
          {name: i18nt('firmware_update_time'), value: formatOrderTime(zone, createTime)},
          {name: i18nt('firmware_feedback_time'), value: formatOrderTime(zone, updateTime)},
          {name: i18nt('firmware_operator'), value: createByName || Constant.NO_DATA_SHOW},
        ]}
      />
      {status === FirmwareUpdateStatus.FAIL && (
        <>
          <DividingLine />
          <UpgradeDetails details={[getFailureDetail(item)]} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    rowGap: spacing.s12,
    marginHorizontal: spacing.s8,
    marginBottom: spacing.s8,
    padding: spacing.s16,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  head: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  name: {flex: 1},
  badge: {paddingHorizontal: spacing.s8, paddingVertical: spacing.s4, borderRadius: radius.small},
});
