/*
 * Collects the optional additions to a plant that has just been created and then moves on to its
 * detail page. Sub-pages report back through this screen's route: the scanner's result is handled
 * here, while the access steps receive the same route and pick out their own results. A reported
 * logger is loaded through useAddedLogger, and its card then replaces the button for scanning. A
 * change in the list of devices also triggers a load, as long as no logger is known. None of the
 * steps has to be done before completing.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkAndRequestPermissionForCamera} from '@/common/phone/permissions';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import type {AddedLogger} from '@/device/screens/scan/useScanAction';
import {useOnDeviceChange} from '@/domain/devices/useOnDeviceChange';
import type {BoundAccountInfo} from '@/domain/parties/boundAccount';
import {PlantCreationSteps} from '@/domain/plants/PlantCreationSteps';
import {showPlantDetail} from '@/domain/plants/plantListActions';
import {Constant} from '@/foundation/config/constant';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {checkPlantIsCanDeleteDevice} from '@/rights/plantRights';
import {REQUEST_WIFI_INSTRUCTIONS} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {spacing} from '@/theme/spacing';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DataloggerCard} from './DataloggerCard';
import {OptionalStepButton} from './OptionalStepButton';
import {PlantAccessStep} from './PlantAccessStep';
import {plantAccessSteps} from './plantAccessSteps';
import {StepTip} from './StepTip';
import {useAddedLogger} from './useAddedLogger';

type PlantAddSucessParams = {
  plantId: PlantId;
  plantName?: string;
  /** Whether the plant is in China. */
  isChina?: boolean;
  /** Whether the account may add devices to the plant. */
  isAddGatewayEnable?: boolean;
  /** Whether the account may give other users access to the plant. */
  isAddUserEnable?: boolean;
  /** Whether the account may give organisations access to the plant. */
  isAddBusinessEnable?: boolean;
  /** The screen that opened the form for the new plant. */
  backTo?: RouteName;
  /**
   * Holds the result of whichever sub-page reported last. Its pageName tells the two shapes apart.
   */
  payload?: AddedLogger | BoundAccountInfo;
};

/** The second step of creating a plant: the user can add a data logger, and give a user or an organisation access. */
export function PlantAddSucessPage({navigation, route}: ScreenProps<PlantAddSucessParams>) {
  // The three permission flags have no default, so a missing one hides its section just as false
  // does.
  const {
    plantId,
    isChina = false,
    isAddGatewayEnable,
    isAddUserEnable,
    isAddBusinessEnable,
    backTo,
  } = route.params;
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  // The number reported by the scanner. It stays empty if the logger was found through a device
  // change, and the Wi-Fi configuration then falls back to the logger's own number.
  const [inputSn, setInputSn] = useState('');
  const logger = useAddedLogger({navigation, plantId});
  const {bottom} = useInsets();

  // Requests the Wi-Fi instructions ahead of their use. The spread of withoutErrorMessages goes
  // into the payload because the user has not asked for this request.
  const loadInstructions = useEffectEvent(() => {
    const scene = Constant.ONLINE_DOC_SCENE.WIFI_CONFIG;
    dispatch({type: REQUEST_WIFI_INSTRUCTIONS, payload: {scene, ...withoutErrorMessages}});
  });
  // Runs once when the page is mounted, so returning from a sub-page does not repeat the request.
  useEffect(() => loadInstructions(), []);

  usePostBack<AddedLogger | BoundAccountInfo>(route, added => {
    // Results for the access steps arrive here too and must be left to them. The check also
    // narrows the type, which makes the logger's fields accessible below.
    if (added.pageName !== 'ScanPage') return;
    setInputSn(added.inputSn);
    // An empty or missing sn falls back to the entered number: with sn '' and inputSn 'B2', the
    // query has sn 'B2'.
    logger.load({sn: added.sn || added.inputSn, deviceId: added.deviceId});
  });

  // If the user leaves the scanner before the logger has been added, the scanner does not return it. So load it when
  // the list of devices changes.
  useOnDeviceChange(() => logger.gatewayInfo ?? logger.load({}));

  const scan = async () => {
    // Awaited so that the permission request is over before the scanner opens.
    await checkAndRequestPermissionForCamera();
    // backTo names this very screen, so that the scanner can return its result to the route that
    // usePostBack watches.
    navigateByMerge(navigation, 'ScanPage', {
      actionType: Constant.SCAN_CODE_ACTION.CREATE_PLANT_2_ADD,
      plantId,
      backTo: 'PlantAddSucessPage',
    });
  };
  const complete = () => {
    // After goBack the page is no longer focused, so a quick second press cannot close another
    // screen or open the details twice.
    if (!navigation.isFocused()) return;
    // This page is closed before the details are requested. In the reverse order, goBack could
    // close the detail page instead, and going back from the details would lead here.
    navigation.goBack();
    // The callback pushes the detail page and hands on backTo, the screen where creating the plant
    // began.
    dispatch(
      showPlantDetail(plantId, () => navigation.push('PlantDetailPage', {plantId, plantName: '', backTo})),
    );
  };

  const {gatewayInfo} = logger;
  // Pulling down reloads the known logger by its own data, or with an empty query if there is none
  // yet.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <PlantCreationSteps current={2} />
      <ScrollView
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => logger.load(gatewayInfo ?? {})} />}
        contentContainerStyle={[styles.content, {paddingBottom: bottom + spacing.s16}]}
      >
        <SubText t16 bold accessibilityRole="header">
          {i18nt('creat_plant5')}
        </SubText>
        {isAddGatewayEnable && (
          <>
            {gatewayInfo ? (
              <DataloggerCard
                {...logger.getCardProps(gatewayInfo, {
                  mayDelete: checkPlantIsCanDeleteDevice(accountType, codeList),
                })}
                isPlantInChina={isChina}
                onWifiConfigPress={() => logger.openWifiConfiguration(inputSn || gatewayInfo.sn)}
              />
            ) : (
              <OptionalStepButton
                icon="add-datalogger1"
                title={i18nt('creat_plant72')}
                text={i18nt('creat_plant73')}
                onPress={() => void scan()}
              />
            )}
            <StepTip text={i18nt('creat_plant74_1')} />
          </>
        )}
        {isAddUserEnable && (
          <>
            <PlantAccessStep {...{plantId, navigation, route}} config={plantAccessSteps.user} />
            <StepTip text={i18nt('creat_plant77_1')} />
          </>
        )}
        {isAddBusinessEnable && (
          <PlantAccessStep {...{plantId, navigation, route}} config={plantAccessSteps.business} />
        )}
        <ActiveButton title={i18nt('plant13')} onPress={complete} style={styles.complete} />
      </ScrollView>
    </View>
  );
}

/**
 * The content keeps its natural height, and the extra margin sets the final button apart from the
 * optional steps.
 */
const styles = StyleSheet.create({
  content: {rowGap: spacing.s12, padding: spacing.s16},
  complete: {marginTop: spacing.s12},
});
