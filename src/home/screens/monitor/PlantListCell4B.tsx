/** A plant as members of an organisation see it in the list: followed or not, tagged, with the columns they chose. */
import {StyleSheet, View} from 'react-native';
import {normalizePlantName} from '@/domain/plants/plantNames';
import {PlantStatusIcons} from '@/domain/plants/PlantStatusIcons';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ListAddTag, ListTag} from '@/home/screens/tags/TagChips';
import type {PlantListParameter} from '@/store/plantListDefaults';
import type {PlantListRow} from '@/store/plantListRecord';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {HorizontalSeparator} from '@/ui/widgets/HorizontalSeparator';
import {FollowedCover} from './FollowedCover';
import {PlantCard} from './PlantCard';
import {PlantValues} from './PlantValues';

type PlantListCell4BProps = {
  plant: PlantListRow;
  shownParamList: PlantListParameter[];
  onFollowPress: (plant: PlantListRow) => void;
  onTagPress: (plant: PlantListRow) => void;
  onClickPress: (plant: PlantListRow) => void;
};

const {TAG_MAX} = Constant.PLANT;

export function PlantListCell4B({
  plant,
  shownParamList,
  onFollowPress,
  onTagPress,
  onClickPress,
}: PlantListCell4BProps) {
  const {tags = []} = plant;
  const name = normalizePlantName(String(plant.name || Constant.NO_DATA_SHOW));
  return (
    <PlantCard plant={plant} name={name} onPress={() => onClickPress(plant)}>
      <View style={styles.top}>
        <FollowedCover plant={plant} onPress={() => onFollowPress(plant)} />
        <View style={styles.beside}>
          <View style={styles.heading}>
            <SubText t16 bold numberOfLines={1} style={styles.name}>
              {name}
            </SubText>
            <PlantStatusIcons {...plant} />
          </View>
          <View style={styles.tags}>
            {tags.slice(0, TAG_MAX).map(({id, name: tag}) => (
              <ListTag key={id} value={tag} onPress={() => onTagPress(plant)} />
            ))}
            {tags.length < TAG_MAX && (
              <ListAddTag value={i18nt('tagaddmainpage_1')} onPress={() => onTagPress(plant)} />
            )}
          </View>
        </View>
      </View>
      <HorizontalSeparator />
      <PlantValues plant={plant} columns={shownParamList} style={styles.values} />
    </PlantCard>
  );
}

const styles = StyleSheet.create({
  top: {flexDirection: 'row', columnGap: spacing.s12, padding: spacing.s12, pointerEvents: 'box-none'},
  beside: {flex: 1, pointerEvents: 'box-none'},
  heading: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s12, pointerEvents: 'none'},
  name: {flex: 1},
  tags: {
    flexDirection: 'row',
    columnGap: spacing.s4,
    marginTop: spacing.s4,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  values: {
    columnGap: spacing.s8,
    paddingHorizontal: spacing.s16,
    paddingTop: spacing.s16,
    pointerEvents: 'none',
  },
});
