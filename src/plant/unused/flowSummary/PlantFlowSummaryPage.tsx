/*
 * Composes the summary of the open plant as one scrolling page under a fixed header: cover image,
 * weather, tags, energy-flow diagram, power ratio and real-time values. The plant comes from the
 * store, and most blocks receive their part of it as props, while `SectionHeader` selects its own
 * fields. The grid type decides whether the diagram appears, and the user's rights decide about
 * the information link and tag editing. The only local state is whether the page is scrolled past
 * the image, which switches the colours of the header.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkShouldShowPowerAnalysis} from '@/domain/plants/gridTypeChecks';
import {PlantStatusIcons} from '@/domain/plants/PlantStatusIcons';
import {usePlantRecord} from '@/domain/plants/usePlantRecord';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {convert, VarType} from '@/foundation/units/units';
import {flowNodeFields} from '@/plant/screens/flow/flowNodes';
import {PlantCover} from '@/plant/screens/PlantCover';
import {PowerRatioRing} from '@/plant/screens/realTime/PowerRatioRing';
import {RealTimeCarousel} from '@/plant/screens/realTime/RealTimeCarousel';
import {WeatherButton} from '@/plant/screens/summary/WeatherButton';
import {useLastUpdateText} from '@/plant/screens/useLastUpdateText';
import {usePlantDetail, usePlantDetailFields} from '@/plant/screens/usePlantDetail';
import {usePlantDetailRefresh} from '@/plant/screens/usePlantDetailRefresh';
import {checkPlantIsCanManageTag, checkPlantIsCanViewAbout} from '@/rights/plantRights';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {BottomInset} from '@/ui/lists/BottomInset';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {SplitNumberText} from '@/ui/text/SplitNumberText';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {FlowDiagramView} from './FlowDiagramView';
import {createFlowLegends} from './flowLegends';
import {FlowSummaryHeader, type FlowSummaryParams, HEADER_HEIGHT} from './FlowSummaryHeader';
import {PlantInfoLink} from './PlantInfoLink';
import {PlantTagRow} from './PlantTagRow';

/**
 * An unscaled size: `PlantCover` receives it as it is, whereas the calculation of `pictureEnd`
 * applies `scaleSize` itself.
 */
const COVER_HEIGHT = 196;

/**
 * The page can read only fields selected here. `flowNodeFields` brings in those for the diagram,
 * among them `powerSystemType` and `generationPower`, which the page also uses directly. `as
 * const` keeps the literal names, from which the type of the result can be derived.
 */
const shownFields = ['plantId', 'tagList', 'installedCapacity', 'batterySoc', ...flowNodeFields] as const;

/** A summary of the open plant, with its image, tags, energy-flow diagram and current values. */
export function PlantFlowSummaryPage({navigation, route}: ScreenProps<FlowSummaryParams>) {
  const {top} = useInsets();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const plant = usePlantDetailFields(shownFields);
  const {plantId, powerSystemType} = plant;
  // `may` applies a rights check to the record of this plant, so the result can differ from plant
  // to plant for the same user.
  const {may} = usePlantRecord(plantId);
  const lastUpdate = useLastUpdateText();
  const refresh = usePlantDetailRefresh();
  // Starts as false because the page opens at the top, where the header lies on the image.
  const [isScrolled, setScrolled] = useState(false);
  // The scroll offset at which the lower edge of the image reaches the header. If scaling leaves
  // the sizes unchanged and the top inset is 20, this is 196 - 55 - 20 = 121, and the header turns
  // white beyond that.
  const pictureEnd = scaleSize(COVER_HEIGHT) - HEADER_HEIGHT - top;

  // Without a plant ID a press has no effect, since the editing page needs one as its parameter.
  const editTags = () => plantId && navigateByMerge(navigation, 'PlantTagsEditMainPage', {plantId});
  // The header stands outside the scroll view and therefore stays in place. `onScroll` may run
  // about every 16 ms, but it stores a boolean, so React updates the page only when the offset
  // crosses `pictureEnd`. The tag row gets no handler if the user may not manage tags.
  return (
    <View style={CommonStyles.container}>
      <FlowSummaryHeader {...route.params} navigation={navigation} isOnPicture={!isScrolled} />
      <ScrollView
        refreshControl={<PullToRefresh {...refresh} />}
        scrollEventThrottle={16}
        onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > pictureEnd)}
      >
        <PlantCover height={COVER_HEIGHT}>
          <SubText t10 color={ColorPalette.white} style={styles.lastUpdate}>
            {lastUpdate}
          </SubText>
          <View style={styles.edge} />
        </PlantCover>
        <View style={styles.weather}>
          <WeatherButton showsWeatherName onPress={() => navigateByMerge(navigation, 'WeatherPage')} />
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
            <FlowDiagramView
              width={WINDOW_WIDTH}
              height={scaleSize(394)}
              legends={createFlowLegends(plant)}
            />
          </View>
        )}
        <View style={styles.section}>
          <PowerRatioRing isRow power={plant.generationPower} capacity={plant.installedCapacity} />
        </View>
        <RealTimeCarousel isRingShown={false} />
        <BottomInset />
      </ScrollView>
    </View>
  );
}

/**
 * The line above the diagram, with the installed capacity and the status icons. It is rendered
 * only together with the diagram, so plants without one do not show it.
 */
function SectionHeader() {
  const {installedCapacity, networkStatus, warningStatus} = usePlantDetail(
    'installedCapacity',
    'networkStatus',
    'warningStatus',
  );
  // An invalid capacity drops its unit too, so that no unit appears without a number. The statuses
  // below turn null into undefined because the icons take optional props.
  const capacity = convert(installedCapacity, VarType.CAPACITY);
  return (
    <View style={styles.sectionHeader}>
      <SubText t12 color={ColorPalette.f707487} style={styles.capacityTitle}>
        {i18nt('CarouselView_319_1_0')}
      </SubText>
      <SplitNumberText
        isSplit={false}
        text={capacity.getValue() ?? ''}
        unit={capacity.isValid ? capacity.getUnit() : ''}
        bigStyle={styles.capacity}
        smallStyle={styles.capacityUnit}
      />
      <PlantStatusIcons
        networkStatus={networkStatus ?? undefined}
        warningStatus={warningStatus ?? undefined}
      />
    </View>
  );
}

/**
 * Used both for the height of the rounded strip and for extra padding below the update time. The
 * strip covers the bottom of the image, and without the padding it would hide the text.
 */
const EDGE = scaleSize(16);

/**
 * In `lastUpdate`, the automatic top margin takes up the free space of the cover and so pushes the
 * text to its lower end.
 */
const styles = StyleSheet.create({
  lastUpdate: {
    marginTop: 'auto',
    paddingTop: spacing.s4,
    paddingBottom: spacing.s4 + EDGE,
    textAlign: 'center',
    backgroundColor: ColorPalette.maskerColor,
  },
  // The rounded top corners of the page, which overlap the image.
  edge: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: EDGE,
    borderTopLeftRadius: EDGE,
    borderTopRightRadius: EDGE,
    backgroundColor: ColorPalette.white,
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
  capacity: {flex: 1, fontSize: setFontSize(18)},
  capacityUnit: {fontSize: setFontSize(12)},
});
