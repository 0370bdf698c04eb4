import {ScrollView, StyleSheet} from 'react-native';
import {filterPlantList} from '@/domain/plants/monitorActions';
import {spoken} from '@/foundation/i18n/spoken';
import {useAppDispatch} from '@/store/hooks';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {reachUpAndDown, TouchMargin} from '@/ui/widgets/TouchMargin';
import type {ActiveFilter} from './activeFilters';

/** Shows the conditions by which the plant list is filtered. A press on a condition removes it. */
export function ActiveFilterBar({filters}: {filters: ActiveFilter[]}) {
  const dispatch = useAppDispatch();
  if (filters.length === 0) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      {filters.map(({key, title, without}) => (
        <SubTouchableOpacity
          key={key}
          accessibilityLabel={`${spoken('clear')}: ${title}`}
          hitSlop={hitSlop}
          onPress={() => dispatch(filterPlantList(without))}
          style={styles.chip}
        >
          <TouchMargin {...hitSlop} />
          <SubText t12 theme numberOfLines={1} style={styles.title}>
            {title}
          </SubText>
          <Icon name="delete" size={scaleSize(14)} color={ThemePalette.themeColor} />
        </SubTouchableOpacity>
      ))}
    </ScrollView>
  );
}

const HEIGHT = scaleSize(28);
const hitSlop = reachUpAndDown(HEIGHT);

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
