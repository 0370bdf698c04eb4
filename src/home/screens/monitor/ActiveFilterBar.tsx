/** Says above the plant list by what it is filtered. A press on a condition takes it back. */
import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, TouchableOpacity} from 'react-native';
import {spoken} from '@/foundation/i18n/spoken';
import {filterPlantList} from '@/home/monitorActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantFilterResult} from '@/store/plantListDefaults';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {TouchMargin, touchReach} from '@/ui/widgets/TouchMargin';
import {activeFilters} from './activeFilters';

export function ActiveFilterBar() {
  const dispatch = useAppDispatch();
  const filter = useAppSelector(state => state.monitorList.plantFilterResult);
  const tags = useAppSelector(state => state.monitorList.plantTagList);
  const [isSettling, setSettling] = useState(false);
  const filters = activeFilters(filter, tags);

  // The next condition moves to where the finger is, and must survive a double tap.
  useEffect(() => {
    if (!isSettling) return;
    const timer = setTimeout(() => setSettling(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [isSettling]);
  if (filters.length === 0) return null;

  const takeBack = (without: Partial<PlantFilterResult>) => {
    setSettling(true);
    dispatch(filterPlantList(without));
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      {filters.map(({key, title, without}) => (
        <TouchableOpacity
          key={key}
          accessibilityRole="button"
          accessibilityLabel={`${spoken('clear')}: ${title}`}
          hitSlop={reach}
          disabled={isSettling}
          onPress={() => takeBack(without)}
          style={styles.chip}
        >
          <TouchMargin {...reach} />
          <SubText t12 theme numberOfLines={1} style={styles.title}>
            {title}
          </SubText>
          <Icon name="delete" size={scaleSize(14)} color={ThemePalette.themeColor} />
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

const DOUBLE_TAP = 400;
const HEIGHT = scaleSize(28);
const reach = {top: touchReach(HEIGHT), bottom: touchReach(HEIGHT)};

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
