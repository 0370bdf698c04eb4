import {StyleSheet, View} from 'react-native';
import {checkDeviceTypeIsEqual} from '@/domain/devices/deviceKinds';
import {DeviceType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {countOf} from '@/foundation/i18n/joints';
import {formatOrderTime, packageNameOf} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {stepsAt} from '@/maintenance/upgradeSteps';
import type {DeviceKind} from '@/store/records/deviceRecord';
import {spacing} from '@/theme/spacing';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {FirmwareStepRow} from './FirmwareStepRow';
import {OrderFacts} from './OrderFacts';
import {RunningUpgrade} from './RunningUpgrade';

type FirmwareProgressCardProps = {order: FirmwareOrder; deviceType: DeviceKind};

/** The progress of a running upgrade. */
export function FirmwareProgressCard({order, deviceType}: FirmwareProgressCardProps) {
  const {orderTimeout, deviceTimezone, createTime, currentProgress, supportProgressDisplay} = order;
  const progress = Number(currentProgress);
  const timeout = countOf(Number(orderTimeout ?? 0) / 60, i18nt('firmware_minute'));
  const hasSteps =
    progress > 0 &&
    Number(supportProgressDisplay) === 1 &&
    !checkDeviceTypeIsEqual(deviceType, DeviceType.COLLECTOR);

  return (
    <SectionCard title={i18nt('firmware_update_operation')} style={styles.card}>
      <RunningUpgrade />
      <OrderFacts
        details={[
          {name: i18nt('firmware_update_package_name'), value: packageNameOf(order)},
          {name: i18nt('firmware_update_timeout'), value: timeout},
          {name: i18nt('firmware_update_time'), value: formatOrderTime(deviceTimezone, createTime)},
        ]}
      />
      {hasSteps && (
        <View>
          {stepsAt(progress).map(({title, status}, index, steps) => (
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
