/*
 * Draws the place of a current transformer as a picture between two sides, with an arrow below for
 * the direction of the current. The key of the position selects an entry of `diagrams`, and
 * `DiagramSide` turns each side of that entry into an icon, a column of texts or an empty space.
 * The component has no state: a tap reports the opposite direction through `onChange`, and the
 * arrow turns when the parent passes the changed position back.
 */
import {Image, StyleSheet, View} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {
  MeterDirectionType,
  type MeterDirectionTypeItem,
  MeterPositionType,
  type MeterPositionTypeItem,
} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import arrow from '@/resources/assets/meter_position_arrow.png';
import atConsumption from '@/resources/assets/meter_position_consumption.png';
import atGeneration from '@/resources/assets/meter_position_generation.png';
import atUtility from '@/resources/assets/meter_position_utility.png';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {Icon, type IconName} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** The content at one side of the diagram: an icon, or texts for the two directions of the current. */
type SideContent = IconName | readonly MessageKey[];

const {GENERATION, UTILITY, CONSUMPTION, BATTERY} = MeterPositionType;
const {FORWARD, BACKWARD} = MeterDirectionType;

/**
 * Keyed by the key of the position. A side that is left out stays empty, as on the right for
 * generation. The battery entry shares its picture with the utility entry but has the icon on the
 * left and the texts on the right.
 */
const diagrams: Record<string, {left?: SideContent; right?: SideContent; picture: typeof atUtility}> = {
  [GENERATION.key]: {left: 'configurate-photovoltaic', picture: atGeneration},
  [UTILITY.key]: {left: ['plant_detail235', 'plant85'], right: 'configurate-grid', picture: atUtility},
  [CONSUMPTION.key]: {right: 'configurate-consumption', picture: atConsumption},
  [BATTERY.key]: {
    left: 'configurate-battery',
    right: ['app36', 'plant_detail317'],
    picture: atUtility,
  },
};

type CurrentDirectionDiagramProps = {
  name: string;
  position: MeterPositionTypeItem;
  /**
   * Receives the new direction alone; the caller has to merge it into the position.
   */
  onChange: (direction: MeterDirectionTypeItem) => void;
};

/**
 * Shows where a current transformer is installed, and the direction of the current as an arrow. A tap on the arrow
 * reverses the direction.
 */
export function CurrentDirectionDiagram({name, position, onChange}: CurrentDirectionDiagramProps) {
  // A position without an entry, such as `NONE`, gives undefined here, which is why the fields are
  // read with `?.` below.
  const diagram = diagrams[position.key];
  const {direction} = position;
  // Any direction other than `BACKWARD` counts as forward. With `FORWARD` the arrow keeps its
  // drawn orientation and a tap reports `BACKWARD`; the next tap reports `FORWARD` again.
  const isBackward = direction.key === BACKWARD.key;
  // Used only in the accessibility label, because on the screen the direction is visible just from
  // the turn of the arrow.
  const directionTitle = direction.title && i18nt(direction.title);
  return (
    <View style={styles.diagram}>
      <SubText t14 color={ColorPalette.f707487}>
        {i18nt('plant604')}
      </SubText>
      <View style={styles.row}>
        <DiagramSide content={diagram?.left} />
        <Image source={diagram?.picture} resizeMode="contain" style={styles.picture} />
        <DiagramSide content={diagram?.right} />
      </View>
      <SubTouchableOpacity
        acceptsRapidPresses
        accessibilityLabel={`${name}, ${i18nt('plant604')}: ${directionTitle}`}
        onPress={() => onChange(isBackward ? FORWARD : BACKWARD)}
        style={styles.arrowArea}
      >
        <Image source={arrow} resizeMode="contain" style={[styles.arrow, isBackward && styles.turned]} />
        <SubText t12 color={ColorPalette.f707487} style={styles.caption}>
          {i18nt('plant605')}
        </SubText>
      </SubTouchableOpacity>
    </View>
  );
}

/**
 * A string is the name of an icon, and an array holds message keys. Without content the view is
 * still rendered with its fixed width, so the picture does not move when a side is empty. The
 * message keys serve as React keys, so those of one side must differ.
 */
const DiagramSide = ({content}: {content?: SideContent}) => (
  <View style={styles.end}>
    {typeof content === 'string' ? (
      <Icon name={content} size={scaleSize(32)} color={ThemePalette.themeColor} />
    ) : (
      content?.map(text => (
        <SubText key={text} t11 color={ColorPalette.f707487} style={styles.caption}>
          {i18nt(text)}
        </SubText>
      ))
    )}
  </View>
);

const styles = StyleSheet.create({
  diagram: {rowGap: spacing.s8, paddingVertical: spacing.s8},
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8},
  end: {width: scaleSize(64), alignItems: 'center'},
  picture: {flex: 1, height: scaleSize(64)},
  arrowArea: {minHeight: touchTarget, alignItems: 'center', justifyContent: 'center', rowGap: spacing.s4},
  arrow: {width: scaleSize(120), height: scaleSize(24)},
  turned: {transform: [{rotate: '180deg'}]},
  caption: {textAlign: 'center'},
});
