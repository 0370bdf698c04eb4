import {StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import type {PlantTag} from '@/store/records/plantListRecord';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type PlantTagsProps = {tags?: PlantTag[]; plantName: string; onPress: () => void};

const {TAG_MAX} = Constant.PLANT;

/** The tags of a plant in its row of the list, as far as they fit. A press opens the page that edits them. */
export function PlantTags({tags = [], plantName, onPress}: PlantTagsProps) {
  const shownTags = tags.slice(0, TAG_MAX);
  const addTagText = i18nt('tagaddmainpage_1');
  const names = shownTags.map(({name}) => name.trim()).join(', ');
  return (
    <SubTouchableOpacity
      accessibilityLabel={`${withColonAndSpace(names || addTagText)}${plantName}`}
      onPress={onPress}
      style={styles.tags}
    >
      {shownTags.map(({id, name}) => (
        <View key={id} style={[styles.chip, styles.tag]}>
          <SubText t10 numberOfLines={1} color={ColorPalette.f707487}>
            {name.trim()}
          </SubText>
        </View>
      ))}
      {shownTags.length < TAG_MAX && (
        <View style={[styles.chip, styles.offer]}>
          <SubText t10 theme numberOfLines={1}>
            {addTagText}
          </SubText>
        </View>
      )}
    </SubTouchableOpacity>
  );
}

const HEIGHT = scaleSize(20);

const styles = StyleSheet.create({
  // At least as high as a touch target, but not wider than the tags, because a press beside them opens the plant.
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
