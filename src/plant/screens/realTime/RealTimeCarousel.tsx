/** What a plant does now, a card at a time. How the plant is connected to the grid says which cards there are. */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {PlantGridType} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {usePlant} from '../usePlant';
import {realTimeCards} from './cards';

/** `isRingShown` is for pages that show the ring of the production themselves. */
export function RealTimeCarousel({isRingShown = true}: {isRingShown?: boolean}) {
  const {powerSystemType} = usePlant('powerSystemType');
  const {carousel = []} = (powerSystemType && itemOf(PlantGridType, powerSystemType)) || {};
  const cards = carousel.filter(({title}) => title);
  const [chosen, setChosen] = useState({index: 0, of: powerSystemType});
  // Another kind of plant has other cards.
  const index = chosen.of === powerSystemType ? chosen.index : 0;
  const Card = cards[index] && realTimeCards[cards[index].type];
  if (!Card) return null;

  return (
    <View style={styles.cards}>
      <ScrollTabBar
        data={cards.map(({title}) => i18nt(title!))}
        activeIndex={index}
        onChange={pressed => setChosen({index: pressed, of: powerSystemType})}
        showBoxDivider
      />
      <Card isRingShown={isRingShown} />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: {paddingBottom: spacing.s16, backgroundColor: ColorPalette.white},
});
