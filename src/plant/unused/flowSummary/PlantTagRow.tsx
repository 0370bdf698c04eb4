/*
 * Lays out the tags of a plant as wrapping chips, with an optional edit button to their right. The
 * tag area takes the width that the button leaves, and the row grows in height when the chips need
 * several lines. It holds no state, as the tags and the press handler come from the parent.
 */
import {StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantTag} from '@/store/records/plantListRecord';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * The `id` of a tag is its React key, so ids must be unique within the list. An empty list still
 * renders the row at its minimum height, which keeps the edit button reachable.
 */
type PlantTagRowProps = {tagList: readonly PlantTag[]; onEditTagPress?: () => void};

/** The tags of a plant, and a button for editing them if `onEditTagPress` is defined. */
export const PlantTagRow = ({tagList, onEditTagPress}: PlantTagRowProps) => (
  <View style={styles.row}>
    <View style={styles.tags}>
      {tagList.map(({id, name}) => (
        <SubText key={id} t11 color={ColorPalette.plantTagColor} numberOfLines={1} style={styles.tag}>
          {name}
        </SubText>
      ))}
    </View>
    {onEditTagPress && (
      <SubTouchableOpacity onPress={onEditTagPress} style={styles.edit}>
        <Icon name="edit-device" size={scaleSize(14)} color={ThemePalette.themeColor} />
        <SubText t12 theme numberOfLines={2} style={styles.editText}>
          {i18nt('planttageditmainpage_1')}
        </SubText>
      </SubTouchableOpacity>
    )}
  </View>
);

/**
 * A chip can be as wide as the tag area, and a longer name is cut off in its single line. The edit
 * button gets at most a quarter of the row, so its text may wrap to two lines.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s8,
    minHeight: scaleSize(48),
    marginBottom: spacing.s4,
    paddingHorizontal: spacing.s16,
    backgroundColor: ColorPalette.white,
  },
  tags: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.s4, paddingVertical: spacing.s8},
  tag: {
    maxWidth: '100%',
    paddingHorizontal: spacing.s8,
    paddingVertical: scaleSize(2),
    borderRadius: radius.small,
    backgroundColor: ColorPalette.plantTagBgColor,
    overflow: 'hidden',
  },
  edit: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    maxWidth: '25%',
    minHeight: touchTarget,
  },
  editText: {flexShrink: 1},
});
