/*
 * Chooses the content of an overview card by its key and wraps it in a common frame. Each kind of
 * card has a small component that reads its own part of the store and passes it to a card that
 * gets its data as props. Selecting another date in the history dispatches a request, and the new
 * data comes back through the store.
 */
import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  overviewMonthHistoryParameterList,
  overviewYearHistoryParameterList,
} from '@/charts/data/plantParameters';
import {getGenerationHistoryData} from '@/home/overviewActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import type {OverviewCardType} from '@/ui/dialogs/homeKey';
import type {PlantCountName} from './cards/plantCounts';
import {PlantStatusBriefingCard} from './cards/PlantStatusBriefingCard';
import {ProductionHistoryCard} from './cards/ProductionHistoryCard';
import {ProductionOverviewCard} from './cards/ProductionOverviewCard';

type CardProps = {
  /** The last day for which the production history can be selected. */
  today: Date;
  onStatusPress?: (status: PlantCountName) => void;
};

/**
 * Typed by all card keys, so a new key without a component fails to compile. The functions are
 * declared further down, which works because function declarations are hoisted.
 */
const cardComponents: Record<OverviewCardType['key'], (props: CardProps) => ReactNode> = {
  PLANT_STATUS_BRIEFING: StatusBriefing,
  OVERRALL_POWER_OVERVIEW: ProductionOverview,
  OVERRALL_POWER_HISTORY: ProductionHistory,
};

/** A card of the overview, with its data from the store. */
export function OverviewCardView({type, ...props}: CardProps & {type: OverviewCardType}) {
  // Rendered as a component and not called as a function, so that each kind of card keeps its own
  // hooks when the key changes.
  const Content = cardComponents[type.key];
  return (
    <View style={[styles.card, {minHeight: type.height + spacing.s8}]}>
      <Content {...props} />
    </View>
  );
}

/**
 * Subscribes to the status counts only, so the other cards' data does not render it again.
 */
function StatusBriefing({onStatusPress}: CardProps) {
  const counts = useAppSelector(state => state.home.plantStatusBriefing);
  return <PlantStatusBriefingCard counts={counts} onStatusPress={onStatusPress} />;
}

function ProductionOverview() {
  return <ProductionOverviewCard overview={useAppSelector(state => state.home.overrallPowerOverview)} />;
}

/**
 * Shows the stored history together with the period that is still pending, each selected
 * separately from the store.
 */
function ProductionHistory({today}: CardProps) {
  const dispatch = useAppDispatch();
  const history = useAppSelector(state => state.home.overrallPowerHisory);
  const pendingPeriod = useAppSelector(state => state.home.pendingHistoryPeriod);
  // Passes the function itself, so React calls it once on mounting. The same lists then serve the
  // card and every request until it unmounts.
  const [months] = useState(overviewMonthHistoryParameterList);
  const [years] = useState(overviewYearHistoryParameterList);
  return (
    <ProductionHistoryCard
      history={history}
      pendingPeriod={pendingPeriod}
      maxDate={today}
      monthParameterList={months}
      yearParameterList={years}
      onDateChange={(periodType, _, date) =>
        dispatch(getGenerationHistoryData(periodType, date, months, years))
      }
    />
  );
}

/**
 * The height is set inline as a minimum, so content may make the card taller. `overflow` clips
 * that content to the rounded corners.
 */
const styles = StyleSheet.create({
  // Without `userSelect`, dragging a card by mouse would select its text.
  card: {
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
    overflow: 'hidden',
    userSelect: 'none',
  },
});
