/*
 * Lists the selected devices and offers two actions below them, adding a device and starting the
 * self-check. The page owns the devices and their support state; this tab turns them into rows and
 * reports taps through callbacks. If the support request has failed, the rows stay, their spinners
 * disappear and a button to try again follows them. The bottom bar is also there when the list is
 * empty, since that is where the first device is added.
 */
import {ScrollView, StyleSheet} from 'react-native';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {RetryButton} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {BottomBar, BottomBarButton} from './BottomBar';
import {SelfCheckDeviceRow} from './SelfCheckDeviceRow';
import type {SelfCheckSupportState} from './useSelfCheckSupport';

/**
 * Applied by disabling the button that leads to the device list: it is active with 9 devices and
 * inactive with 10.
 */
const MAX_DEVICES = 10;

type ItalyCheckStartTabProps = {
  devices: readonly ListedDevice[];
  support: SelfCheckSupportState;
  onAdd: () => void;
  onRemove: (device: ListedDevice) => void;
  /** At least one of the devices can start the self-check now. */
  canStart: boolean;
  /**
   * True while the start request runs. The start button is then busy and takes no taps.
   */
  isStarting: boolean;
  /**
   * Takes no devices, because the page itself picks those that can start.
   */
  onStart: () => void;
};

/**
 * The tab on which the user selects up to ten devices and starts the self-check. It only starts on devices that support
 * it and are not busy.
 */
export const ItalyCheckStartTab = ({
  devices,
  support,
  onAdd,
  onRemove,
  canStart,
  isStarting,
  onStart,
}: ItalyCheckStartTabProps) => (
  <>
    {devices.length === 0 ? (
      <EmptyDeviceList />
    ) : (
      <ScrollView contentContainerStyle={styles.devices}>
        {devices.map(device => (
          <SelfCheckDeviceRow
            key={device.deviceId}
            device={device}
            canCheck={support.canCheck(device.deviceId)}
            isLoading={!support.hasFailed}
            onRemove={() => onRemove(device)}
          />
        ))}
        {support.hasFailed && (
          <RetryButton text={i18nt('HRefreshListView_88_1_1')} onPress={support.reload} />
        )}
        <SubText t12 color={ColorPalette.f707487} style={styles.hint}>
          {i18nt('italy_check_device_tips')}
        </SubText>
      </ScrollView>
    )}
    <BottomBar>
      <BottomBarButton
        icon="create-station"
        title={i18nt('italy_check_add_device')}
        isActive={devices.length < MAX_DEVICES}
        onPress={onAdd}
      />
      <BottomBarButton
        icon="start"
        title={i18nt('italy_check_start')}
        isActive={canStart}
        isBusy={isStarting}
        onPress={onStart}
      />
    </BottomBar>
  </>
);

const styles = StyleSheet.create({
  devices: {rowGap: spacing.s8, padding: spacing.s8},
  hint: {padding: spacing.s8, textAlign: 'center'},
});
