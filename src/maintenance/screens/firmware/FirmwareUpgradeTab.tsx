import {useEffect, useEffectEvent, useRef} from 'react';
import {ActivityIndicator, StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {REQUEST_FIRMWARE_VERSIONS} from '@/maintenance/firmwareActions';
import type {FirmwarePackage} from '@/maintenance/services/firmwareService';
import {useQuery} from '@/store/useQuery';
import {ThemePalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import type {DeviceToUpgrade} from './FirmwareHomePage';
import {FirmwareOperationCard} from './FirmwareOperationCard';
import {FirmwareProgressCard} from './FirmwareProgressCard';
import {FirmwareResultCard} from './FirmwareResultCard';
import {FirmwareVersionCard} from './FirmwareVersionCard';
import {useLastUpgrade} from './useLastUpgrade';
import {useUpgradeForm} from './useUpgradeForm';

type FirmwareUpgradeTabProps = {navigation: Navigation; device: DeviceToUpgrade; pack?: FirmwarePackage};

/**
 * Shows the installed firmware versions of a device. The card below them contains the form for a new upgrade, the
 * progress of the running one, or the result of the last one.
 */
export function FirmwareUpgradeTab({navigation, device, pack}: FirmwareUpgradeTabProps) {
  const {deviceId, productId} = device;
  const {order, stage, showStartedUpgrade, reload, acknowledge} = useLastUpgrade(deviceId);
  const form = useUpgradeForm(device, pack);
  const versions = useQuery(REQUEST_FIRMWARE_VERSIONS, {deviceId, productKey: productId});

  const isRunning = stage === 'running';
  const wasRunning = useRef(false);
  const readVersions = useEffectEvent(versions.reload);
  useEffect(() => {
    if (wasRunning.current && !isRunning) readVersions();
    wasRunning.current = isRunning;
  }, [isRunning]);

  const isWaiting = !stage || (stage === 'ready' && form.isLoading);
  return (
    <KeyboardAwareScroll contentContainerStyle={styles.page}>
      <FirmwareVersionCard {...versions} />
      {isWaiting && <ActivityIndicator color={ThemePalette.themeColor} style={styles.waiting} />}
      {stage === 'ready' && !isWaiting && (
        <FirmwareOperationCard
          navigation={navigation}
          device={device}
          form={form}
          onStarted={showStartedUpgrade}
          onFailed={reload}
        />
      )}
      {order && isRunning && <FirmwareProgressCard order={order} deviceType={device.deviceType} />}
      {order && stage === 'ended' && <FirmwareResultCard order={order} onSurePress={acknowledge} />}
    </KeyboardAwareScroll>
  );
}

const styles = StyleSheet.create({
  page: {padding: spacing.s16},
  waiting: {margin: spacing.s48},
});
