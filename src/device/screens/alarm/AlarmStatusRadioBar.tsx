/*
 * Draws one radio button per title in a row and reports the index of the pressed one. It holds no
 * state of its own: the parent passes the selected index in and has to update it in the callback,
 * or the press changes nothing on the screen.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {RadioCircle} from '@/ui/widgets/RadioCircle';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type AlarmStatusRadioBarProps = {
  /**
   * The titles also serve as React keys, so they have to differ from each other.
   */
  itemTitles: readonly string[];
  /**
   * Position in `itemTitles`, from 0. With an index outside the list, such as -1, no button is
   * checked.
   */
  selectIndex: number;
  /**
   * Also called when the user presses the button that is already selected.
   */
  setSelectIndex: (index: number) => void;
};

/** Radio buttons that filter a list of alerts by status. */
export const AlarmStatusRadioBar = ({itemTitles, selectIndex, setSelectIndex}: AlarmStatusRadioBarProps) => (
  <View accessibilityRole="radiogroup" style={styles.bar}>
    {itemTitles.map((title, index) => {
      const isSelected = index === selectIndex;
      return (
        <SubTouchableOpacity
          key={title}
          acceptsRapidPresses
          accessibilityRole="radio"
          aria-checked={isSelected}
          onPress={() => setSelectIndex(index)}
          style={styles.item}
        >
          <RadioCircle chosen={isSelected} dividerColor={ColorPalette.fC9CACA} />
          <SubText
            t13
            color={isSelected ? ThemePalette.themeColor : ColorPalette.f707487}
            numberOfLines={2}
            style={styles.title}
          >
            {title}
          </SubText>
        </SubTouchableOpacity>
      );
    })}
  </View>
);

/**
 * The items grow and shrink from the width of their content, so a long title gets more room than a
 * short one. The title itself can shrink too, which lets it wrap to its second line beside the
 * circle.
 */
const styles = StyleSheet.create({
  bar: {flexDirection: 'row', columnGap: spacing.s8, paddingHorizontal: spacing.s8},
  item: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.s8,
    minHeight: touchTarget,
  },
  title: {flexShrink: 1},
});
