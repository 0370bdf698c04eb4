/** A summary of the open plant that begins with its picture and its tags. */
import {ScrollView, StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/meteredUse';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {PlantStatusIcons} from '@/domain/plants/PlantStatusIcons';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {convert, VarType} from '@/foundation/units/units';
import {resetPlantData} from '@/plant/plantActions';
import {powerFields} from '@/plant/screens/flow/flowNodes';
import {PlantCover} from '@/plant/screens/PlantCover';
import {PowerRatioRing} from '@/plant/screens/realTime/PowerRatioRing';
import {RealTimeCarousel} from '@/plant/screens/realTime/RealTimeCarousel';
import {WeatherButton} from '@/plant/screens/summary/WeatherButton';
import {useLastUpdate} from '@/plant/screens/useLastUpdate';
import {usePlant, usePlantFields} from '@/plant/screens/usePlant';
import {useRefresh} from '@/plant/screens/useRefresh';
import {checkPlantIsCanManageTag, checkPlantIsCanViewAbout} from '@/rights/plantRights';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PageEnd} from '@/ui/lists/PageEnd';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {IconButton} from '@/ui/widgets/IconButton';
import {FlowDiagramView} from './FlowDiagramView';
import {flowLegendsOf} from './flowLegends';
import {PlantInfoLink} from './PlantInfoLink';
import {PlantTagRow} from './PlantTagRow';

type FlowSummaryParams = {
  /** Shown until the plant's own name is known. */
  plantName?: string;
  moreOperationList?: readonly unknown[];
  handleMoreOperationPress?: () => void;
};

const shownFields = [
  'plantId',
  'name',
  'follow',
  'tagList',
  'installedCapacity',
  'batterySoc',
  ...powerFields,
] as const;

export function PlantFlowSummaryPage({navigation, route}: ScreenProps<FlowSummaryParams>) {
  const {plantName = '', moreOperationList = [], handleMoreOperationPress} = route.params;
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const plant = usePlantFields(shownFields);
  const {plantId, powerSystemType} = plant;
  const {may} = usePlantRecord(plantId);
  const lastUpdate = useLastUpdate();
  const refresh = useRefresh();

  const editTags = () => plantId && navigateByMerge(navigation, 'PlantTagsEditMainPage', {plantId});
  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        isWhite
        title={normalizePlantName(plant.name) ?? plantName}
        onBack={() => dispatch(resetPlantData())}
        right={
          <View style={styles.icons}>
            <IconButton
              icon="seek"
              label={i18nt('devicesearchpage_2')}
              onPress={() => plantId && navigation.push('DeviceSearchPage', {plantId})}
            />
            <IconButton
              icon={plant.follow ? 'followed' : 'follow'}
              label={i18nt('PlantFilter_330_1_20')}
              iconProps={{color: plant.follow ? ColorPalette.plant_fllow_color : undefined}}
              onPress={() =>
                dispatch({type: 'EFFECT/PLANT_DETAIL_CLICKFOLLOW', payload: {follow: plant.follow}})
              }
            />
            {moreOperationList.length > 0 && (
              <IconButton icon="more" label={i18nt('plant_detail108')} onPress={handleMoreOperationPress} />
            )}
          </View>
        }
      />
      <ScrollView refreshControl={<PullToRefresh {...refresh} />}>
        <PlantCover height={196}>
          <SubText t10 color={ColorPalette.white} style={styles.lastUpdate}>
            {lastUpdate}
          </SubText>
        </PlantCover>
        <View style={styles.weather}>
          <WeatherButton isNamed onPress={() => navigateByMerge(navigation, 'WeatherPage')} />
          {plantId !== null && may(checkPlantIsCanViewAbout) && (
            <PlantInfoLink onPress={() => navigateByMerge(navigation, 'PlantInfoPage', {plantId})} />
          )}
        </View>
        <PlantTagRow
          tagList={plant.tagList}
          onEditTagPress={checkPlantIsCanManageTag(accountType, codeList) ? editTags : undefined}
        />
        {checkShouldShowPowerAnalysis(powerSystemType) && (
          <View style={styles.section}>
            <SectionHeader />
            <FlowDiagramView width={WINDOW_WIDTH} height={scaleSize(394)} legends={flowLegendsOf(plant)} />
          </View>
        )}
        <View style={styles.section}>
          <PowerRatioRing isRow power={plant.generationPower} capacity={plant.installedCapacity} />
        </View>
        <RealTimeCarousel isRingShown={false} />
        <PageEnd />
      </ScrollView>
    </View>
  );
}

function SectionHeader() {
  const {installedCapacity, networkStatus, warningStatus} = usePlant(
    'installedCapacity',
    'networkStatus',
    'warningStatus',
  );
  const capacity = convert(installedCapacity, VarType.CAPACITY);
  return (
    <View style={styles.sectionHeader}>
      <SubText t12 color={ColorPalette.f707487} style={styles.capacityTitle}>
        {i18nt('CarouselView_319_1_0')}
      </SubText>
      <SubText t18 bold style={styles.capacity}>
        {capacity.getValue() ?? Constant.NO_DATA_SHOW}
        {capacity.isValid && <SubText t12>{` ${capacity.getUnit()}`}</SubText>}
      </SubText>
      <PlantStatusIcons
        networkStatus={networkStatus ?? undefined}
        warningStatus={warningStatus ?? undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  icons: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12},
  lastUpdate: {
    marginTop: 'auto',
    paddingVertical: spacing.s4,
    textAlign: 'center',
    backgroundColor: ColorPalette.maskerColor,
  },
  weather: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: spacing.s16,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  section: {marginBottom: spacing.s8, backgroundColor: ColorPalette.white},
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: scaleSize(48),
    paddingHorizontal: spacing.s16,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  capacityTitle: {flexShrink: 1},
  capacity: {flex: 1},
});
