/** The facts of an alert. They lead on to its plant and its device, to the place on a map and to a call. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {startNavigateByLocal} from '@/common/phone/mapApps';
import {handlePhoneByLocal} from '@/common/phone/phoneCall';
import {
  parseAlertLevel,
  parseAlertLevelTitleNotAll,
  parseAlertStatus,
  parseAlertStatusTitleNotAll,
} from '@/domain/alerts/alertKinds';
import type {AlertDetail} from '@/domain/alerts/alertService';
import {jumpToDeviceHomeOrDetailPage} from '@/domain/devices/openDevice';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {Constant} from '@/foundation/config/constant';
import {AlarmStatusType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {timeInZone} from '@/foundation/units/dateTime';
import {checkDeviceIsCanViewDetail} from '@/rights/deviceRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import type {DeviceId} from '@/store/deviceRecord';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import type {PlantBasicInfo} from '@/store/plantRecord';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {AlertInfoRow} from './AlertInfoRow';

type AlertFactsProps = {
  /** Absent until it has come. */
  detail?: AlertDetail;
  /**
   * Null, undefined and 0 all count as "no plant", because the checks below ask for
   * Number(plantId) > 0.
   */
  plantId?: PlantId | null;
  deviceId?: DeviceId | null;
  deviceLabel: string;
  zone: string;
  /**
   * Makes the device row pressable and adds the phone row.
   */
  isBusiness: boolean;
  navigation: Navigation;
};

const {NO_DATA_SHOW, DATE_FOMRATER} = Constant;

/**
 * Two sources fill the rows: `detail` from the parent, and the plant record that is fetched here.
 * Presses on the plant and the device go through withPlant, which continues with the stored record
 * or fetches it first, so their page may open after a delay. The address and phone rows use only
 * what is already loaded.
 */
export function AlertFacts({
  detail,
  plantId,
  deviceId,
  deviceLabel,
  zone,
  isBusiness,
  navigation,
}: AlertFactsProps) {
  const dispatch = useAppDispatch();
  const mayOpenDevice = useRequiredRight(checkDeviceIsCanViewDetail);
  // The second argument holds back the automatic request until `detail` is there. withPlant itself
  // does not look at it, so a press can send the request earlier.
  const {plant, withPlant} = usePlantRecord(plantId, detail !== undefined);
  const openPlant = useOpenPlant(navigation);

  const {alertHistoryDto: alert, deviceDetailDto: device, stationName} = detail ?? {};
  const status = parseAlertStatus(alert?.status);
  // Both times share this zone and format. Missing seconds are passed on to timeInZone as they
  // are.
  const time = (seconds: number | null | undefined) => timeInZone(seconds, zone, DATE_FOMRATER.ALERT_TIME);

  const openDevice = () => {
    // This comes before the plant is requested, so without the right or a deviceId the press sends
    // nothing.
    if (!mayOpenDevice() || !deviceId) return;
    // `rights` is optional because a device can also be opened without a plant record. roleCode
    // and entityRel are then undefined.
    const open = (rights?: PlantBasicInfo) =>
      jumpToDeviceHomeOrDetailPage({
        navigation,
        push: true,
        plantId: plantId ?? undefined,
        siteId: device?.siteId ?? undefined,
        deviceId,
        deviceName: device?.name ?? undefined,
        deviceType: device?.type,
        roleCode: rights?.roleCode,
        entityRel: rights?.entityRel,
      });
    // With plantId 12, `open` waits for the record and receives it as `rights`; with null or 0, it
    // runs at once without one. If the request for 12 fails, `open` is not called and no page
    // appears.
    if (Number(plantId) > 0) withPlant(open);
    else open();
  };

  return (
    <SectionCard style={styles.card}>
      <AlertInfoRow
        title={i18nt('alertdetailpage_2')}
        value={parseAlertStatusTitleNotAll(status)}
        valueColor={status === AlarmStatusType.ALL ? undefined : status.color}
      />
      <AlertInfoRow title={i18nt('alertdetailpage_3')} value={time(alert?.alertStartTime)} />
      <AlertInfoRow
        title={i18nt('alertdetailpage_4')}
        // Some that go on bring the end of an earlier time.
        value={status === AlarmStatusType.ING ? NO_DATA_SHOW : time(alert?.alertEndTime)}
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_5')}
        value={parseAlertLevelTitleNotAll(parseAlertLevel(alert?.level))}
      />
      <AlertInfoRow
        title={i18nt('alertdetailpage_6')}
        value={normalizePlantName(stationName)}
        icon="arrow-into"
        onPress={() => withPlant(({name}) => openPlant({id: plantId, name: name || stationName || ''}))}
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
          // Covers both a missing plant and a plant without a location. Only the first stops the
          // navigation; in the second case, the coordinates are passed on as undefined.
          const {lat, lng, address} = plant?.location ?? {};
          if (plant) void startNavigateByLocal(dispatch, {lat, lon: lng, address});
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

/** The alert's plant. `withPlant` asks for it again where it could not be had, and does nothing without it. */
function usePlantRecord(plantId: PlantId | null | undefined, isKnown: boolean) {
  const dispatch = useAppDispatch();
  const [plant, setPlant] = useState<PlantBasicInfo>();

  // With a stored record, goOn runs before withPlant returns. Otherwise it runs later, from the
  // callback of the request, so callers must put everything that depends on the plant into goOn.
  const withPlant = (goOn: (plant: PlantBasicInfo) => void) => {
    if (plant) goOn(plant);
    else if (Number(plantId) > 0) {
      dispatch({
        type: REQUEST_PLANT_SIMPLE_INFO,
        payload: {
          plantId,
          goNextCallback: (ok, found) => {
            // A successful answer without a record is treated like a failure: `plant` stays
            // undefined, so the next call sends a new request.
            if (!ok || !found) return;
            // The new state is visible only in a later render, and `plant` is still undefined in
            // this closure. That is why goOn gets `found` directly.
            setPlant(found);
            goOn(found);
          },
        },
      });
    }
  };
  // The empty continuation means that this call only fills the state. As an effect event, it uses
  // the latest plantId without making it a dependency of the effect below.
  const load = useEffectEvent(() => withPlant(() => undefined));
  // When `detail` arrives, isKnown goes from false to true and the plant is requested, provided
  // that its id is positive. Later renders with the same isKnown do not request it again.
  useEffect(() => {
    if (isKnown) load();
  }, [isKnown]);
  return {plant, withPlant};
}

const styles = StyleSheet.create({card: {rowGap: 0, paddingVertical: 0, marginBottom: 8}});
