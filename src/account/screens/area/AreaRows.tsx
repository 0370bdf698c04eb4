/** The rows of the area page: an area, of which one is chosen, and its continents, of which any number are. */
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {DataCenter} from '@/foundation/config/dataCenters';
import {itemOf} from '@/foundation/enums/items';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {QuickTouchable} from '@/ui/widgets/quickTouch';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubImage} from '@/ui/widgets/SubImage';
import type {Area, Continent} from './initialAreas';

type RowProps = {isChosen: boolean; onPress: () => void};

export function AreaRow({area, isChosen, onPress}: RowProps & {area: Area}) {
  const picture = itemOf(DataCenter, area.key)?.image;
  return (
    <Row role="radio" isChosen={isChosen} onPress={onPress}>
      <SubImage source={picture} style={styles.picture} />
      <SubText t15 bold theme={isChosen} color={ColorPalette.textLightBlack} style={styles.name}>
        {i18nt(area.name)}
      </SubText>
      <RadioCircle chosen={isChosen} bigSize={scaleSize(20)} dividerColor={ColorPalette.fC1C5CF} />
    </Row>
  );
}

export const ContinentRow = ({continent, isChosen, onPress}: RowProps & {continent: Continent}) => (
  <Row role="checkbox" isChosen={isChosen} onPress={onPress}>
    <Icon
      name={isChosen ? 'frame-agree' : 'frame-disagree'}
      size={scaleSize(20)}
      color={isChosen ? ThemePalette.themeColor : ColorPalette.fC1C5CF}
      style={styles.box}
    />
    <SubText t14 theme={isChosen} color={ColorPalette.f515561} style={styles.name}>
      {i18nt(continent.name)}
    </SubText>
  </Row>
);

const Row = ({
  role,
  isChosen,
  onPress,
  children,
}: RowProps & {role: 'radio' | 'checkbox'; children: ReactNode}) => (
  <QuickTouchable
    accessibilityRole={role}
    aria-checked={isChosen}
    activeOpacity={0.6}
    onPress={onPress}
    style={styles.row}
  >
    {children}
  </QuickTouchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
  },
  picture: {width: scaleSize(32), height: scaleSize(32), marginRight: spacing.s12},
  // In line with the middle of the picture above it.
  box: {marginLeft: scaleSize(6), marginRight: scaleSize(18)},
  name: {flex: 1},
});
