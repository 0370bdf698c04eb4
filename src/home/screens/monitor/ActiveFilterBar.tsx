/*
 * Draws a horizontal strip of removable chips, one for each active condition. A press dispatches
 * `filterPlantList` with the `clearedFields` that come with the condition, so the bar needs no
 * knowledge of single filter fields. It keeps no state: a chip goes away when the parent passes
 * `filters` without it.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {filterPlantList} from '@/domain/plants/plantListActions';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import type {ActiveFilter} from './getActiveFilters';

/** Shows the conditions by which the plant list is filtered. A press on a condition removes it. */
export function ActiveFilterBar({filters}: {filters: ActiveFilter[]}) {
  const dispatch = useAppDispatch();
  // Without conditions the bar takes no space. The hook must stay above this return, because hooks
  // have to run in the same order on each render.
  if (filters.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      {filters.map(({key, title, clearedFields}) => (
        <SubTouchableOpacity
          key={key}
          accessibilityLabel={`${getAccessibilityLabel('clear')}: ${title}`}
          hitSlop={hitSlop}
          onPress={() => dispatch(filterPlantList(clearedFields))}
          style={styles.chip}
        >
          <HitSlopArea {...hitSlop} />
          <SubText t12 theme numberOfLines={1} style={styles.title}>
            {title}
          </SubText>
          <Icon name="delete" size={scaleSize(14)} color={ThemePalette.themeColor} />
        </SubTouchableOpacity>
      ))}
    </ScrollView>
  );
}

/**
 * Must stay above `hitSlop` and `styles`, which read it while the module loads.
 */
const HEIGHT = scaleSize(28);
/**
 * One value for both the `hitSlop` prop and `HitSlopArea`, which keeps the two areas equal.
 */
const hitSlop = getVerticalHitSlop(HEIGHT);

/**
 * `flexGrow: 0` keeps the bar as high as its chips, since a scroll view otherwise grows into the
 * free height.
 */
const styles = StyleSheet.create({
  bar: {flexGrow: 0, backgroundColor: ColorPalette.backgroundColor},
  chips: {columnGap: spacing.s8, paddingHorizontal: spacing.s16, paddingBottom: spacing.s8},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    height: HEIGHT,
    paddingHorizontal: spacing.s12,
    borderRadius: HEIGHT / 2,
    backgroundColor: ThemePalette.themeColor10,
  },
  title: {maxWidth: scaleSize(180)},
});
