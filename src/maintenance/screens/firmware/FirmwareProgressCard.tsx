import {StyleSheet, View} from 'react-native';
import {checkDeviceTypeIsEqual} from '@/domain/devices/deviceTypes';
import {DeviceType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {joinNumberAndUnit} from '@/foundation/i18n/separators';
import {formatOrderTime, getPackageName} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {getUpgradeSteps} from '@/maintenance/upgradeSteps';
import type {RawDeviceType} from '@/store/records/deviceRecord';
import {spacing} from '@/theme/spacing';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {FirmwareStepRow} from './FirmwareStepRow';
import {UpgradeAnimation} from './UpgradeAnimation';
import {UpgradeDetails} from './UpgradeDetails';

type FirmwareProgressCardProps = {order: FirmwareOrder; deviceType: RawDeviceType};

/** The progress of a running upgrade. */
export function FirmwareProgressCard({order, deviceType}: FirmwareProgressCardProps) {
  const {orderTimeout, deviceTimezone, createTime, currentProgress, supportProgressDisplay} = order;
  const progress = Number(currentProgress);
  const timeout = joinNumberAndUnit(Number(orderTimeout ?? 0) / 60, i18nt('firmware_minute'));
  const hasSteps =
    progress > 0 &&
    Number(supportProgressDisplay) === 1 &&
    !checkDeviceTypeIsEqual(deviceType, DeviceType.COLLECTOR);

  return (
    <SectionCard title={i18nt('firmware_update_operation')} style={styles.card}>
      <UpgradeAnimation />
      <UpgradeDetails
        details={[
          {name: i18nt('firmware_update_package_name'), value: getPackageName(order)},
          {name: i18nt('firmware_update_timeout'), value: timeout},
          {name: i18nt('firmware_update_time'), value: formatOrderTime(deviceTimezone, createTime)},
        ]}
      />
      {hasSteps && (
        <View>
          {getUpgradeSteps(progress).map(({title, status}, index, steps) => (
            <FirmwareStepRow
              key={title}
              title={i18nt(title)}
              processing={`${progress}%`}
              stepStatus={status}
              isFirst={index === 0}
              isLast={index === steps.length - 1}
            />
          ))}
        </View>
      )}
    </SectionCard>
  );
}

const styles = StyleSheet.create({card: {rowGap: spacing.s16}});
