/** The tags of a plant in its row of the list, as many as there is room for. A press on any of them edits them all. */
import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {beforeValue} from '@/foundation/i18n/joints';
import type {PlantTag} from '@/store/records/plantListRecord';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PlantTagsProps = {tags?: PlantTag[]; plantName: string; onPress: () => void};

const {TAG_MAX} = Constant.PLANT;

export function PlantTags({tags = [], plantName, onPress}: PlantTagsProps) {
  const shown = tags.slice(0, TAG_MAX);
  const offer = i18nt('tagaddmainpage_1');
  const names = shown.map(({name}) => name.trim()).join(', ');
  return (
    <SubTouchableOpacity
      accessibilityLabel={`${beforeValue(names || offer)}${plantName}`}
      onPress={onPress}
      style={styles.tags}
    >
      {shown.map(({id, name}) => (
        <View key={id} style={[styles.chip, styles.tag]}>
          <SubText t10 numberOfLines={1} color={ColorPalette.f707487}>
            {name.trim()}
          </SubText>
        </View>
      ))}
      {shown.length < TAG_MAX && (
        <View style={[styles.chip, styles.offer]}>
          <SubText t10 theme numberOfLines={1}>
            {offer}
          </SubText>
        </View>
      )}
    </SubTouchableOpacity>
  );
}

const HEIGHT = scaleSize(20);

const styles = StyleSheet.create({
  // As high as a finger needs, and no wider than the tags: beside them the plant opens.
  tags: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: touchTarget,
    flexDirection: 'row',
    columnGap: spacing.s4,
    paddingTop: spacing.s4,
    overflow: 'hidden',
  },
  chip: {
    maxWidth: scaleSize(150),
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: spacing.s8,
    borderRadius: HEIGHT / 2,
    borderWidth: StyleSheet.hairlineWidth,
  },
  tag: {borderColor: ColorPalette.divideLine, backgroundColor: ColorPalette.backgroundColor},
  offer: {borderColor: ThemePalette.themeColor},
});
