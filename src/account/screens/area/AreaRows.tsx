/** The rows of the area page. The user selects one area, and any number of its continents. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {DataCenter} from '@/foundation/config/dataCenters';
import {findItem} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubImage} from '@/ui/widgets/SubImage';
import {UnthrottledTouchable} from '@/ui/widgets/unthrottledTouchables';
import type {Area, Continent} from './initialAreas';

/**
 * A row keeps no selection of its own. It reports the press, and the parent has to pass the new
 * `isSelected`.
 */
type RowProps = {isSelected: boolean; onPress: () => void};

/**
 * A radio button, because one area at most is selected. A press on the selected area is reported
 * too; `selectArea` then returns the same selection, so the continents are kept.
 */
export function AreaRow({area, isSelected, onPress}: RowProps & {area: Area}) {
  // Finds the picture by the key that `initialAreas` takes from `DataCenter`. Without a matching
  // item, the image is undefined and the name is still shown.
  const image = findItem(DataCenter, area.key)?.image;
  return (
    <Row role="radio" isSelected={isSelected} onPress={onPress}>
      <SubImage source={image} style={styles.picture} />
      <SubText t15 bold theme={isSelected} color={ColorPalette.textLightBlack} style={styles.name}>
        {i18nt(area.name)}
      </SubText>
      <RadioCircle chosen={isSelected} bigSize={scaleSize(20)} dividerColor={ColorPalette.fC1C5CF} />
    </Row>
  );
}

/**
 * A checkbox, because each continent is switched on and off independently of the others. The icon
 * changes its shape as well as its colour, so the state does not depend on colour alone.
 */
export const ContinentRow = ({continent, isSelected, onPress}: RowProps & {continent: Continent}) => (
  <Row role="checkbox" isSelected={isSelected} onPress={onPress}>
    <Icon
      name={isSelected ? 'frame-agree' : 'frame-disagree'}
      size={scaleSize(20)}
      color={isSelected ? ThemePalette.themeColor : ColorPalette.fC1C5CF}
      style={styles.box}
    />
    <SubText t14 theme={isSelected} color={ColorPalette.f515561} style={styles.name}>
      {i18nt(continent.name)}
    </SubText>
  </Row>
);

/**
 * Holds what both kinds of row share. `aria-checked` tells screen readers the state that the icons
 * show.
 */
const Row = ({
  role,
  isSelected,
  onPress,
  children,
}: RowProps & {role: 'radio' | 'checkbox'; children: ReactNode}) => (
  <UnthrottledTouchable
    accessibilityRole={role}
    aria-checked={isSelected}
    activeOpacity={0.6}
    onPress={onPress}
    style={styles.row}
  >
    {children}
  </UnthrottledTouchable>
);

/**
 * Before scaling, the centre of the checkbox is at 6 + 20 / 2 = 16, which is half the image width
 * of 32. If one of these sizes changes, the margins of `box` have to follow.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
  },
  picture: {width: scaleSize(32), height: scaleSize(32), marginRight: spacing.s12},
  // Centres the checkbox below the image of the area.
  box: {marginLeft: scaleSize(6), marginRight: scaleSize(18)},
  name: {flex: 1},
});
