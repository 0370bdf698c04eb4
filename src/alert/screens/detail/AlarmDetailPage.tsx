/*
 * Loads one alert and hands its parts to the details card, the solution card and the history
 * section. Route parameters stand in until the response arrives and for ids that it lacks, so the
 * details card can appear at once. The solution card waits for the alert, and the history also
 * needs a start time and a business account. A failed request replaces all of this with a retry
 * view.
 */
import {useLayoutEffect} from 'react';
import {ScrollView} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import type {AlarmDetailParams} from '@/domain/alerts/useOpenAlert';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {Constant} from '@/foundation/config/constant';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_ALERT_DETAIL_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useInsets} from '@/ui/useInsets';
import {AlertAndDeviceHistory} from './AlertAndDeviceHistory';
import {AlertDetailsCard} from './AlertDetailsCard';
import {AlertSolutionCard} from './AlertSolutionCard';

/** The time zone for alerts without one. */
const DEFAULT_ZONE = 'PRC';

/**
 * The page of an alert, with its details and suggestions for the user. Members of an organisation can also compare the
 * alert with the data of the device.
 */
export function AlarmDetailPage({navigation, route: {params}}: ScreenProps<AlarmDetailParams>) {
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const {bottom} = useInsets();
  const {alertId, timeZone} = params;
  // Without an alertId, the query gets undefined instead of a payload. The timeZone is sent as
  // received, without the default zone that is applied further down.
  const {
    data: detail,
    hasFailed,
    reload,
  } = useQuery(REQUEST_ALERT_DETAIL_INFO, alertId ? {alertId, timeZone} : undefined);

  // Prefers the loaded name, then the one from the route, then the placeholder. With "A" in the
  // route and "B" in the response, the header changes to "B"; with "A" in both, setOptions is not
  // called.
  const name = detail?.alertHistoryDto?.alertName || params.alertName || Constant.NO_DATA_SHOW;
  const isNameShown = name === params.alertName;
  useLayoutEffect(() => {
    if (!isNameShown) navigation.setOptions({title: name});
  }, [navigation, name, isNameShown]);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (hasFailed) return <EmptyView text={i18nt('HRefreshListView_88_1_1')} onPress={reload} />;

  const {alertHistoryDto: alert, deviceDetailDto: device} = detail ?? {};
  const zone = timeZone || DEFAULT_ZONE;
  // `??` falls back only on null or undefined, so an id in the response wins over the one from the
  // route.
  const deviceId = device?.deviceId ?? params.deviceId;
  // The type and the deviceSn are joined without a separator. If the deviceSn is missing, the
  // label is the type alone.
  const deviceLabel = device
    ? `${parseDeviceTypeDesc(device.type)}${device.deviceSn ?? ''}`
    : Constant.NO_DATA_SHOW;
  return (
    <ScrollView
      style={CommonStyles.container}
      contentContainerStyle={{padding: spacing.s8, paddingBottom: bottom + spacing.s40}}
    >
      <AlertDetailsCard
        detail={detail}
        plantId={alert?.stationId ?? params.plantId}
        deviceId={deviceId}
        deviceLabel={deviceLabel}
        zone={zone}
        isBusiness={isBusiness}
        navigation={navigation}
      />
      {alert && <AlertSolutionCard alert={alert} isBusiness={isBusiness} />}
      {isBusiness && !!alert?.alertStartTime && (
        <AlertAndDeviceHistory
          openedFrom={params.type}
          title={device ? `${deviceLabel}-${name}` : name}
          device={{deviceId, productId: device?.productId ?? params.productId, kind: device?.type}}
          ruleId={alert.ruleId ?? params.ruleId}
          startTime={alert.alertStartTime}
          zone={zone}
        />
      )}
    </ScrollView>
  );
}
