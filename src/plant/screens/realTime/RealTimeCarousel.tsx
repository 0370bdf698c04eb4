import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {PlantGridType} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {usePlantDetail} from '../usePlantDetail';
import {realTimeCards} from './realTimeCards';

/**
 * Cards with the current power and the energy totals of the open plant. Tabs switch between them, and the grid type of
 * the plant determines which cards exist. Set `isRingShown` to false if the page already contains the `PowerRatioRing`.
 */
export function RealTimeCarousel({isRingShown = true}: {isRingShown?: boolean}) {
  const {powerSystemType} = usePlantDetail('powerSystemType');
  const {carousel = []} = (powerSystemType && findItem(PlantGridType, powerSystemType)) || {};
  const cards = carousel.filter(({title}) => title);
  const [selection, setSelection] = useState({index: 0, of: powerSystemType});
  // Another grid type has other cards, so start with the first one again.
  const index = selection.of === powerSystemType ? selection.index : 0;
  const Card = cards[index] && realTimeCards[cards[index].type];
  if (!Card) return null;

  return (
    <View style={styles.cards}>
      <ScrollTabBar
        data={cards.map(({title}) => i18nt(title!))}
        activeIndex={index}
        onChange={pressed => setSelection({index: pressed, of: powerSystemType})}
        showBoxDivider
      />
      <Card isRingShown={isRingShown} />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: {paddingBottom: spacing.s16, backgroundColor: ColorPalette.white},
});
