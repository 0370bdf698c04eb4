/*
 * Stacks the energy-flow diagram, the time of the last update and the values of the day in a
 * scroll view that runs beneath a transparent header. The type of account decides the content:
 * business accounts get the plant status, the real-time carousel and the income row, and others
 * get the pager with daily totals. Scrolling only switches the look of the header, and one refresh
 * object serves both the pull gesture and the failure bar.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {PullToRefresh} from '@/ui/lists/PullToRefresh';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {DeferredContent} from '@/ui/DeferredContent';
import {PlantFlowDiagram} from '../flow/PlantFlowDiagram';
import {HEADER_HEIGHT, PlantHeader} from '../PlantHeader';
import {RealTimeCarousel} from '../realTime/RealTimeCarousel';
import {useLastUpdateText} from '../useLastUpdateText';
import {usePlantDetailRefresh} from '../usePlantDetailRefresh';
import {DailyTotalsPager} from './DailyTotalsPager';
import {IncomeRow} from './IncomeRow';
import {PlantStatus} from './PlantStatus';
import {WeatherButton} from './WeatherButton';

/** The first tab of the plant page, with the energy-flow diagram, the weather, and the values of today. */
export function PlantSummaryPage({navigation}: ScreenProps) {
  const {top} = useInsets();
  // Used twice below, for the status over the diagram and for the blocks under it. The income
  // appears in both variants, either as a row or as a page of the pager.
  const isBusiness = checkAccountIsBusiness(useAppSelector(state => state.permissionInfo.accountType));
  const hasRecordFailed = useAppSelector(state => state.plantDetail.hasRecordFailed);
  const lastUpdate = useLastUpdateText();
  // Holds a boolean instead of the scroll offset, so the many scroll events cause a new render
  // only when the offset passes half the height of the header.
  const [isScrolled, setScrolled] = useState(false);
  const refresh = usePlantDetailRefresh();
  // The header is positioned absolutely and takes no space in the layout, so this offset has to be
  // added by hand. It keeps the refresh indicator, the status and the weather clear of the header
  // and of the inset at the top of the screen. The diagram gets no such offset and starts behind
  // the header.
  const belowHeader = top + HEADER_HEIGHT;

  return (
    <View style={CommonStyles.container}>
      {/* Before the content, so that screen readers and the Tab key reach the header first. */}
      <View style={[styles.header, isScrolled && styles.overContent]}>
        <PlantHeader isTransparent />
      </View>
      <ScrollView
        refreshControl={<PullToRefresh {...refresh} progressViewOffset={belowHeader} />}
        scrollEventThrottle={32}
        onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > HEADER_HEIGHT / 2)}
        contentContainerStyle={styles.content}
      >
        <DeferredContent>
          <View>
            <PlantFlowDiagram />
            {isBusiness && (
              <View style={[styles.status, {top: belowHeader + spacing.s16}]}>
                <PlantStatus />
              </View>
            )}
            <View style={[styles.weather, {top: belowHeader + spacing.s4}]}>
              <WeatherButton onPress={() => navigateByMerge(navigation, 'WeatherPage')} />
            </View>
            {hasRecordFailed && <RefreshFailedBar onPress={refresh.onRefresh} />}
          </View>
          <SubText t10 color={ColorPalette.f868686} numberOfLines={1} style={styles.lastUpdate}>
            {lastUpdate}
          </SubText>
          {isBusiness ? (
            <>
              <RealTimeCarousel />
              <IncomeRow />
            </>
          ) : (
            <DailyTotalsPager />
          )}
        </DeferredContent>
      </ScrollView>
    </View>
  );
}

/**
 * `header` needs its `zIndex` because it comes before the scroll view, which would otherwise be
 * drawn over it. The negative margin of `lastUpdate` cancels the `rowGap` of `content`, so the
 * text joins the diagram without a gap; both use `spacing.s8` and have to change together.
 * `status` is limited to 60% of the width to leave room for the weather on the right, and its
 * `box-none` lets touches between its rows reach the diagram.
 */
const styles = StyleSheet.create({
  content: {rowGap: spacing.s8, paddingBottom: spacing.s16},
  status: {position: 'absolute', left: spacing.s16, maxWidth: '60%', pointerEvents: 'box-none'},
  weather: {position: 'absolute', right: spacing.s16},
  lastUpdate: {
    marginTop: -spacing.s8,
    paddingVertical: spacing.s8,
    paddingHorizontal: spacing.s16,
    textAlign: 'center',
    backgroundColor: ColorPalette.white,
  },
  header: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1},
  overContent: {
    backgroundColor: ColorPalette.white,
    borderBottomWidth: scaleSize(1),
    borderBottomColor: ColorPalette.divideLine,
  },
});
