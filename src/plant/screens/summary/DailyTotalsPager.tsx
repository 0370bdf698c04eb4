/*
 * Turns the day fields of the open plant into swipeable pages on a card. `createDailyTotalsPages`
 * does the calculations, and the components here only choose a layout for each page and put a
 * placeholder where a value is missing. A page with shares gets a ring chart with a legend, and a
 * page without them gets a large amount with a picture.
 */
import {Image, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import incomePicture from '@/resources/assets/icon_plant_daily_income.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize, WINDOW_WIDTH} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {PagesWithDots} from '@/ui/widgets/PagesWithDots';
import {RingChart} from '@/ui/widgets/RingChart';
import {usePlantDetailFields} from '../usePlantDetail';
import {
  createDailyTotalsPages,
  dailyTotalsFields,
  type DailyTotalShare,
  type DailyTotalsPage,
} from './dailyTotalsPages';

/**
 * Stands in for a value or percentage that is undefined. A real zero is still shown as a number.
 */
const {NO_DATA_SHOW} = Constant;

/** The income, production and consumption of the latest day, on pages that the user swipes through. */
export function DailyTotalsPager() {
  // Passing the list of fields keeps this component tied to the same fields that the page builder
  // reads, so a field that the builder newly needs has to be added to `dailyTotalsFields`.
  const pages = createDailyTotalsPages(usePlantDetailFields(dailyTotalsFields));
  return (
    <View style={styles.card}>
      <PagesWithDots
        width={WIDTH}
        pages={pages.map(page => ({title: page.title, content: <Page {...page} />}))}
      />
    </View>
  );
}

/**
 * The presence of `shares` decides the layout, not their number. An empty array is truthy, so the
 * production page of a plant without shares still gets the ring, just with no sections and no
 * legend. `shares` is passed again by itself because the check narrows its type only there.
 */
const Page = (page: DailyTotalsPage) => (
  <View style={styles.page}>
    <SubText t16 bold numberOfLines={1}>
      {page.title}
    </SubText>
    {page.shares ? <Analysis {...page} shares={page.shares} /> : <Income {...page} />}
  </View>
);

/**
 * The unit is nested in the text of the amount, so that both shrink together when
 * `adjustsFontSizeToFit` has to fit a long amount on one line.
 */
const Income = ({value, unit}: DailyTotalsPage) => (
  <View style={styles.income}>
    <SubText bold numberOfLines={1} adjustsFontSizeToFit style={styles.earned}>
      {value ?? NO_DATA_SHOW}
      <SubText t18>{` ${unit}`}</SubText>
    </SubText>
    <Image source={incomePicture} style={styles.picture} />
  </View>
);

/** The number of characters. Longer values have their unit on a separate line. */
const MAX_LENGTH_BESIDE_UNIT = 4;

/**
 * The defaults cover a day without data: the placeholder is shown and the unit is empty. Otherwise
 * the length of the text places the unit: "1.25" has 4 characters and keeps its unit beside it,
 * while "12.34" has 5 and gets the unit on the next line. A share without a percentage counts as 0
 * in the ring but shows the placeholder in the legend, so that unknown and zero stay
 * distinguishable.
 */
const Analysis = ({
  value = NO_DATA_SHOW,
  unit = '',
  shares,
}: DailyTotalsPage & {shares: DailyTotalShare[]}) => (
  <>
    <RingChart
      size={scaleSize(108)}
      width={scaleSize(8)}
      trackColor="#EAEAF1"
      sections={shares.map(({percent = 0, color}) => ({percent, color}))}
    >
      <SubText t18 bold>
        {value}
        {value.length <= MAX_LENGTH_BESIDE_UNIT && unit !== '' && <SubText t12 bold>{` ${unit}`}</SubText>}
      </SubText>
      {value.length > MAX_LENGTH_BESIDE_UNIT && (
        <SubText t12 bold>
          {unit}
        </SubText>
      )}
      <SubText t10 color={ColorPalette.f707487}>
        {i18nt('plant_detail_tab_overview_daily_data')}
      </SubText>
    </RingChart>
    <View style={styles.shares}>
      {shares.map(share => (
        <View key={share.name} style={styles.share}>
          <SubText t21 bold color={share.color}>
            {share.percent ?? NO_DATA_SHOW}
            {share.percent !== undefined && (
              <SubText t12 color={share.color}>
                %
              </SubText>
            )}
          </SubText>
          <SubText t12 color={ColorPalette.f6B6B6B} numberOfLines={2} style={styles.centred}>
            {share.name}
          </SubText>
          <SubText t12 color={ColorPalette.f6B6B6B} numberOfLines={1}>
            {`${share.value ?? NO_DATA_SHOW} ${share.unit ?? 'kWh'}`}
          </SubText>
        </View>
      ))}
    </View>
  </>
);

/**
 * The window without the margins of the card on both sides. It has to change together with
 * `marginHorizontal` of `card`, or the pages no longer match the width of the card.
 */
const WIDTH = WINDOW_WIDTH - 2 * spacing.s8;

/**
 * The minimum height of `page` keeps room for the ring and its legend, and gives the simpler
 * income page the space in which `income` centres its content.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.s8,
    paddingVertical: spacing.s16,
    borderRadius: spacing.s8,
    backgroundColor: ColorPalette.white,
  },
  page: {minHeight: scaleSize(236), alignItems: 'center', rowGap: spacing.s12, paddingHorizontal: spacing.s8},
  income: {flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: spacing.s32},
  earned: {fontSize: setFontSize(28)},
  picture: {width: scaleSize(100), height: scaleSize(64)},
  shares: {flexDirection: 'row', alignSelf: 'stretch'},
  share: {flex: 1, alignItems: 'center', rowGap: scaleSize(2), paddingHorizontal: spacing.s4},
  centred: {textAlign: 'center'},
});
