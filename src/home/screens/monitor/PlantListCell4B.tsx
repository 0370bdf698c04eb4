/*
 * Lays out one plant as a card with a cover, heading, tags and column values. The card itself
 * handles the press that opens the plant, while the cover and the tags have callbacks of their
 * own. Each callback receives the whole plant, so the list can share the same functions between
 * its rows.
 */
import {StyleSheet, View} from 'react-native';
import {getPlantDisplayName} from '@/domain/plants/plantNames';
import {PlantStatusIcons} from '@/domain/plants/PlantStatusIcons';
import type {PlantListParameter} from '@/store/records/plantListDefaults';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {getPlantValues} from './getPlantValues';
import {PlantCard} from './PlantCard';
import {PlantImageWithStar} from './PlantImageWithStar';
import {PlantTags} from './PlantTags';
import {PlantValues} from './PlantValues';

type PlantListCell4BProps = {
  plant: PlantListRow;
  shownParamList: PlantListParameter[];
  onFollowPress: (plant: PlantListRow) => void;
  onTagPress: (plant: PlantListRow) => void;
  onClickPress: (plant: PlantListRow) => void;
};

/** A plant in the list of an organisation account, with its tags, the selected columns and a star to follow it. */
export function PlantListCell4B({
  plant,
  shownParamList,
  onFollowPress,
  onTagPress,
  onClickPress,
}: PlantListCell4BProps) {
  // Prepared once and used for the heading and for the labels of the star and the tags, so that
  // they all use the same name.
  const name = getPlantDisplayName(plant.name);
  // Goes to `PlantCard` for the spoken label and to `PlantValues` for display. Computing it once
  // keeps what is read aloud in line with what is seen.
  const values = getPlantValues(plant, shownParamList);
  return (
    <PlantCard plant={plant} values={values} onPress={() => onClickPress(plant)}>
      <View style={styles.top}>
        <PlantImageWithStar plant={plant} name={name} onPress={() => onFollowPress(plant)} />
        <View style={styles.beside}>
          <View aria-hidden style={styles.heading}>
            <SubText t16 bold numberOfLines={1} style={styles.name}>
              {name}
            </SubText>
            <PlantStatusIcons networkStatus={plant.networkStatus} warningStatus={plant.warningStatus} />
          </View>
          <PlantTags tags={plant.tags} plantName={name} onPress={() => onTagPress(plant)} />
        </View>
      </View>
      <HorizontalSeparator style={styles.line} />
      <PlantValues values={values} style={styles.values} />
    </PlantCard>
  );
}

/**
 * The pressable surface of the card lies behind these views. With `box-none` a container lets taps
 * through but its children can still be pressed, as the star and the tags need. With `none` the
 * whole subtree is skipped, so a tap on the name or a value opens the plant. A new container
 * without either setting would block the surface.
 */
const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    columnGap: spacing.s12,
    paddingTop: spacing.s12,
    paddingHorizontal: spacing.s16,
    pointerEvents: 'box-none',
  },
  beside: {flex: 1, pointerEvents: 'box-none'},
  heading: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, pointerEvents: 'none'},
  name: {flex: 1},
  line: {pointerEvents: 'none'},
  values: {
    columnGap: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s16,
    pointerEvents: 'none',
  },
});
