/*
 * Turns an alert into a column of rows with a title and a value, some of which react to a press.
 * The alert, the device and the station name arrive in `detail`, while the address and the phone
 * number come from a plant record that is loaded afterwards, so those two rows fill in later. The
 * rows are laid out before either has arrived. Without a business account, the device row cannot
 * be pressed and the phone row is left out.
 */
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {startNavigateByLocal} from '@/common/phone/mapApps';
import {handlePhoneByLocal} from '@/common/phone/phoneCall';
import {
  parseAlertLevel,
  parseAlertLevelTitleNotAll,
  parseAlertStatus,
  parseAlertStatusTitleNotAll,
} from '@/domain/alerts/alertLevelsAndStatuses';
import type {AlertDetail} from '@/domain/alerts/alertService';
import {jumpToDeviceHomeOrDetailPage} from '@/domain/devices/openDevice';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {formatInZone} from '@/foundation/units/dateTime';
import {checkDeviceIsCanViewDetail} from '@/rights/deviceRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {AlertInfoRow} from './AlertInfoRow';

type AlertDetailsCardProps = {
  /** Undefined while the alert is loading. */
  detail?: AlertDetail;
  /**
   * The page passes the plant of the loaded alert, or the one from its route as long as the alert
   * provides none.
   */
  plantId?: PlantId | null;
  deviceId?: DeviceId | null;
  deviceLabel: string;
  zone: string;
  /**
   * Decides whether the device row can be pressed and whether the phone row exists.
   */
  isBusiness: boolean;
  navigation: Navigation;
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/**
 * The details of an alert. The user can open the plant and the device, start the navigation to the plant, and call its
 * contact.
 */
export function AlertDetailsCard({
  detail,
  plantId,
  deviceId,
  deviceLabel,
  zone,
  isBusiness,
  navigation,
}: AlertDetailsCardProps) {
  const dispatch = useAppDispatch();
  const mayOpenDevice = usePermissionCheck(checkDeviceIsCanViewDetail);
  // Load the plant only after the alert. The alert may belong to another plant than the one in the parameters of the
  // page.
  const {plant, reload} = usePlantRecord(detail && plantId);
  // The plant row calls this only if Number(plantId) > 0. Null becomes 0 and undefined becomes
  // NaN, and both fail the comparison, so the press does nothing. The name passed on is that of
  // the plant record, else the stationName, else an empty string.
  const openPlant = useOpenPlant(navigation);

  const {alertHistoryDto: alert, deviceDetailDto: device, stationName} = detail ?? {};
  // Three values depend on this status: its text, its colour and the end time. ALL is shown
  // without a colour, and ING hides the end time.
  const status = parseAlertStatus(alert?.status);
  // Fixes the zone and the format, so that the start and the end can be compared directly.
  const formatTime = (seconds: number | null | undefined) =>
    formatInZone(seconds, zone, DATE_FOMRATER.ALERT_TIME);

  const openDevice = () => {
    // The right is checked on the press, not during rendering. A missing deviceId also ends the
    // press without opening a page.
    if (!mayOpenDevice() || !deviceId) return;
    // `?? undefined` turns a null plant, site or name into undefined, while the device type is
    // passed on unchanged.
    jumpToDeviceHomeOrDetailPage({
      navigation,
      push: true,
      plantId: plantId ?? undefined,
      siteId: device?.siteId ?? undefined,
      deviceId,
      deviceName: device?.name ?? undefined,
      deviceType: device?.type,
    });
  };

  return (
    <SectionCard style={styles.card}>
      <AlertInfoRow
        title={i18nt('alertdetailpage_2')}
        value={parseAlertStatusTitleNotAll(status)}
        valueColor={status === AlarmStatusType.ALL ? undefined : status.color}
      />
      <AlertInfoRow title={i18nt('alertdetailpage_3')} value={formatTime(alert?.alertStartTime)} />
      <AlertInfoRow
        title={i18nt('alertdetailpage_4')}
        // Active alerts can contain the end time of an earlier occurrence.
        value={status === AlarmStatusType.ING ? NO_DATA_SHOW : formatTime(alert?.alertEndTime)}
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_5')}
        value={parseAlertLevelTitleNotAll(parseAlertLevel(alert?.level))}
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_6')}
        value={normalizePlantName(stationName)}
        icon="arrow-into"
        onPress={() =>
          Number(plantId) > 0 && openPlant({id: plantId, name: plant?.name || stationName || ''})
        }
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_7')}
        value={deviceLabel}
        icon={isBusiness ? 'arrow-into' : undefined}
        onPress={isBusiness ? openDevice : undefined}
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_8')}
        value={plant?.location?.address}
        icon="infor-site"
        onPress={() => {
          // Without a plant record, the press only requests it again. Starting the navigation then
          // takes another press.
          if (!plant) return reload();
          // A plant without a location gives three undefined values here, and they are passed on
          // like that.
          const {lat, lng, address} = plant.location ?? {};
          void startNavigateByLocal(dispatch, {lat, lon: lng, address});
        }}
      />
      {isBusiness && (
        <AlertInfoRow
          title={i18nt('alertdetailpage_9')}
          value={plant?.contactPhone}
          icon="infor-telephone"
          onPress={() => void handlePhoneByLocal(dispatch, plant?.contactPhone)}
        />
      )}
    </SectionCard>
  );
}

/**
 * The rows bring their own height and padding, so the gap and the vertical padding of the card are
 * set to 0.
 */
const styles = StyleSheet.create({card: {rowGap: 0, paddingVertical: 0, marginBottom: 8}});
