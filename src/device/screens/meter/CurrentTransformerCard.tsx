/*
 * Lets the user set up one entry of a meter's configuration. The position comes from an action
 * sheet; the direction and the ratio come from the two child components, which appear only when a
 * position other than `NONE` is chosen. The card stores nothing itself: every choice goes to
 * `onChange` as a partial item, and the parent merges it and renders the card again.
 */
import {StyleSheet, View} from 'react-native';
import {showActionSheet} from '@/common/phone/actionSheet';
import type {MeterCtItem} from '@/device/meterConfig';
import {MeterPositionType} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing, touchTarget} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {CurrentDirectionDiagram} from './CurrentDirectionDiagram';
import {CurrentRatioFields} from './CurrentRatioFields';

/**
 * The ratio change also carries the unchanged position, because the page compares the key of the
 * reported position with the old one to decide whether to look for duplicates.
 */
type CurrentTransformerCardProps = {item: MeterCtItem; onChange: (changed: Partial<MeterCtItem>) => void};

const {GENERATION, UTILITY, CONSUMPTION, BATTERY, NONE} = MeterPositionType;
/**
 * The order matters: the sheet lists its options in this order, and the tapped index is looked up
 * in this same array.
 */
const positions = [GENERATION, UTILITY, CONSUMPTION, BATTERY, NONE];

/** The settings of one current transformer (CT), or of a group of three: position, direction and ratio. */
export function CurrentTransformerCard({
  item: {name, position, currentRatio},
  onChange,
}: CurrentTransformerCardProps) {
  const selectPosition = () =>
    showActionSheet({
      title: name,
      options: [
        ...positions.map(({key, title}) => ({
          desc: i18nt(title),
          color: key === position.key ? ThemePalette.textThemeColor : ColorPalette.f707487,
        })),
        {desc: i18nt('all13')},
      ],
      onItemClicked: index => {
        // Index 1 gives `UTILITY`. The extra last option has index 5, beyond the five positions,
        // so it gives undefined and changes nothing.
        const selected = positions[index];
        // Replaces the whole position, including its direction, so a direction chosen before is
        // lost and the one of the selected item applies.
        if (selected) onChange({position: selected});
      },
    });

  // Positions are compared by key and not by identity, because a change of direction makes a copy
  // of the position. Choosing `NONE` hides the diagram and the ratio but does not clear
  // `currentRatio`, so the same ratio is there when another position is chosen. An item without a
  // ratio gets no ratio fields.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <SubText t14 color={ColorPalette.f707487} style={styles.title}>
          {i18nt('plant31')}
        </SubText>
        <SubText t14 bold>
          {name}
        </SubText>
      </View>
      <SubTouchableOpacity
        accessibilityLabel={`${name}, ${i18nt('plant_detail153')}: ${i18nt(position.title)}`}
        onPress={selectPosition}
        style={styles.line}
      >
        <SubText t14 color={ColorPalette.f707487} style={styles.title}>
          {i18nt('plant_detail153')}
        </SubText>
        <SubText t14 style={styles.position}>
          {i18nt(position.title)}
        </SubText>
        <Icon name="arrow-into" size={scaleSize(16)} color={ColorPalette.f707487} />
      </SubTouchableOpacity>
      {position.key !== NONE.key && (
        <>
          <CurrentDirectionDiagram
            name={name}
            position={position}
            onChange={direction => onChange({position: {...position, direction}})}
          />
          {currentRatio && (
            <CurrentRatioFields
              name={name}
              ratio={currentRatio}
              onChange={changed => onChange({position, currentRatio: changed})}
            />
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  line: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s8, minHeight: touchTarget},
  title: {flex: 1},
  position: {flexShrink: 1, textAlign: 'right'},
});
