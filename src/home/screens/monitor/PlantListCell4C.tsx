/*
 * Renders one plant as a card: a row with its name and status icons, a separator, then the station
 * image beside the values. The values are computed once per render and handed both to the
 * surrounding card and to the visible columns, so the two cannot disagree. The inner content is
 * hidden from assistive technology and takes no touches, which leaves both to the card.
 */
import {StyleSheet, View} from 'react-native';
import {parsePlantDefaultCover} from '@/domain/plants/plantCovers';
import {getPlantDisplayName} from '@/domain/plants/plantNames';
import {PlantStatusIcons} from '@/domain/plants/PlantStatusIcons';
import type {PlantListParameter} from '@/store/records/plantListDefaults';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {SubImage} from '@/ui/widgets/SubImage';
import {getPlantValues} from './getPlantValues';
import {PlantCard} from './PlantCard';
import {PlantValues} from './PlantValues';

type PlantListCell4CProps = {
  plant: PlantListRow;
  /**
   * The order counts, because the values are mapped one to one from this list and appear from left
   * to right in the same sequence.
   */
  shownParamList: PlantListParameter[];
  onClickPress: (plant: PlantListRow) => void;
};

/** A plant in the list of a personal account, with a large image and two values. */
export function PlantListCell4C({plant, shownParamList, onClickPress}: PlantListCell4CProps) {
  const values = getPlantValues(plant, shownParamList);
  return (
    <PlantCard plant={plant} values={values} onPress={() => onClickPress(plant)}>
      <View aria-hidden style={styles.content}>
        <View style={styles.top}>
          <SubText t15 bold numberOfLines={1} style={styles.name}>
            {getPlantDisplayName(plant.name)}
          </SubText>
          <PlantStatusIcons networkStatus={plant.networkStatus} warningStatus={plant.warningStatus} />
        </View>
        <HorizontalSeparator />
        <View style={styles.values}>
          <SubImage
            source={{uri: plant.stationImage}}
            defaultSource={parsePlantDefaultCover(plant.type)}
            style={styles.cover}
          />
          <PlantValues values={values} style={styles.columns} />
        </View>
      </View>
    </PlantCard>
  );
}

/**
 * `content` lets touches fall through to the card behind it. `name` takes the width that the icons
 * leave, so a long name is cut to one line instead of pushing them out.
 */
const styles = StyleSheet.create({
  content: {pointerEvents: 'none'},
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s12,
    paddingVertical: spacing.s12,
    paddingHorizontal: spacing.s16,
  },
  name: {flex: 1},
  values: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s40,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s12,
  },
  cover: {width: scaleSize(72), height: scaleSize(72), borderRadius: radius.small},
  columns: {flex: 1, columnGap: spacing.s12},
});
