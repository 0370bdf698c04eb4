/*
 * Loads a newly added data logger when the page opens and shows it as a card above a button for
 * leaving. The route parameters give the serial number for the query, and useAddedLogger holds the
 * loaded record and calls back after loading and deletion. After a load, the guide logic may open
 * a dialog, depending on the logger's status and way of communicating. It remembers what it has
 * shown, so pulling down to refresh can lead to a different dialog or none. Deleting the logger
 * and pressing the button leave by the same path.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {type GatewayInfo, isSimCardStatusVisible} from '@/device/gatewayInfo';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {DeviceStatus, GatewayCommModeType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {isRegionInChina} from '@/foundation/location/locality';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import {checkPlantIsCanDeleteDevice} from '@/rights/plantRights';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DataloggerCard} from './DataloggerCard';
import {useAddedLogger} from './useAddedLogger';

type LoggerAfterAddParams = {
  plantId: PlantId;
  /** The serial number that the service returned. */
  loggerSn?: string;
  /** The serial number that the user has scanned or typed. */
  inputSn: string;
  /**
   * Passed on with the serial number when the logger is loaded, and may be undefined.
   */
  deviceId?: DeviceId;
  /**
   * The route to return to. Without it, leaving goes back one screen.
   */
  backTo?: string;
};

/** Shows a data logger that has just been added to a plant. If it is offline, a dialog explains how to connect it. */
export function LoggerAfterAddPage({navigation, route}: ScreenProps<LoggerAfterAddParams>) {
  const {plantId, loggerSn, inputSn, deviceId, backTo} = route.params;
  const {plant, may} = usePlantRecord(plantId);
  // The region is undefined until the plant record is there, hence the optional chaining.
  const isPlantInChina = isRegionInChina(plant?.region?.nationId);
  const {bottom} = useInsets();

  const leave = () => {
    // Once the page has lost focus, a second press or a late deletion callback must not navigate
    // again, as goBack would then close another screen.
    if (!navigation.isFocused()) return;
    if (backTo) openOrReturnTo(navigation, backTo);
    else navigation.goBack();
  };
  const logger = useAddedLogger({
    navigation,
    plantId,
    onDelete: leave,
    // The two functions used here are declared further down as constants. That works because this
    // callback runs after the render has initialised them; calling it during the hook call would
    // throw.
    onLoad: info => {
      // A load may finish after the user has moved on, and the focus check keeps the dialog from
      // appearing over another screen.
      if (navigation.isFocused()) showGuide(info, isPlantInChina, () => openWifiConfiguration());
    },
  });
  // Uses the number that the user entered, not the one the service returned.
  const openWifiConfiguration = () => logger.openWifiConfiguration(inputSn);
  const showGuide = useShowGuide();

  // The || also skips an empty loggerSn: with loggerSn '' and inputSn 'A1', the query has sn 'A1'.
  const query = {sn: loggerSn || inputSn, deviceId};
  const loadLogger = useEffectEvent(() => logger.load(query));
  // Runs once on mounting. The void makes the effect return undefined, since React would treat
  // another return value as a clean-up function.
  useEffect(() => void loadLogger(), []);

  const info = logger.gatewayInfo;
  // The card waits for loaded data, but the button is rendered regardless, so the user can leave
  // even when loading fails.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <ScrollView
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => logger.load(query)} />}
        contentContainerStyle={[styles.content, {paddingBottom: bottom + spacing.s16}]}
      >
        {info && (
          <DataloggerCard
            {...logger.getCardProps(info, {mayDelete: may(checkPlantIsCanDeleteDevice)})}
            isPlantInChina={isPlantInChina}
            onWifiConfigPress={openWifiConfiguration}
          />
        )}
        <ActiveButton title={i18nt('inputsnpage_4')} onPress={leave} />
      </ScrollView>
    </View>
  );
}

type Guide = 'wifi' | 'sim' | 'power';

/** Returns a function that shows instructions if the data logger is offline, but not the same ones twice. */
function useShowGuide() {
  const orgRegionId = useAppSelector(state => state.mine.organization.areaId);
  // A ref keeps the set between renders without causing one. It lasts as long as the page is
  // mounted, so a newly opened page starts with no guide shown.
  const shownGuides = useRef(new Set<Guide>());

  const selectGuide = (
    {status, commModeType, simCardStatus}: GatewayInfo,
    isPlantInChina: boolean,
  ): Guide | undefined => {
    // Gives no guide for a logger with a status other than offline, or with the communication mode
    // OTHER.
    if (status !== DeviceStatus.OFFLINE.key || commModeType === GatewayCommModeType.OTHER) return undefined;
    if (commModeType === GatewayCommModeType.WIFI) return 'wifi';
    const isBlocked = isSimCardStatusVisible(
      orgRegionId,
      isPlantInChina,
      status,
      commModeType,
      simCardStatus,
    );
    // The SIM guide comes first and the power guide is the fallback. For a logger that stays
    // offline with isBlocked true, the first load gives 'sim', the second 'power', and the third
    // 'power' again, which the caller suppresses because it has been shown.
    return isBlocked && !shownGuides.current.has('sim') ? 'sim' : 'power';
  };

  return (info: GatewayInfo, isPlantInChina: boolean, configureWifi: () => void) => {
    const guide = selectGuide(info, isPlantInChina);
    if (!guide || shownGuides.current.has(guide)) return;
    // Recorded before the dialog opens, so a further load while it is on screen does not open the
    // same one again.
    shownGuides.current.add(guide);
    guides[guide](configureWifi);
  };
}

/**
 * Being a Record over Guide, this fails to compile if a new guide has no dialog. The callback is
 * passed to each entry, but just the Wi-Fi one uses it.
 */
const guides: Record<Guide, (configureWifi: () => void) => void> = {
  wifi: configureWifi =>
    Dialog.showConfirmDialogOrigin({
      title: i18nt('creat_plant84'),
      content: `${i18nt('creat_plant85')}\n${i18nt('creat_plant86')}`,
      positiveClickStr: i18nt('com_check24'),
      positiveClick: configureWifi,
      negativeClickStr: i18nt('all13'),
      // Declining does nothing, and the guide still counts as shown.
      negativeClick: () => {},
    }),
  sim: () => Dialog.showSingleOptionDialog({title: i18nt('creat_plant91'), content: i18nt('creat_plant92')}),
  power: () =>
    Dialog.showSingleOptionDialog({
      title: i18nt('creat_plant88'),
      content: `${i18nt('creat_plant89')}\n${i18nt('creat_plant90')}`,
    }),
};

/**
 * flexGrow lets the content fill the height of the screen when it is short, while longer content
 * still scrolls.
 */
const styles = StyleSheet.create({
  content: {flexGrow: 1, rowGap: spacing.s24, padding: spacing.s16},
});
