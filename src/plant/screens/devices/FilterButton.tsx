/*
 * Shows the title of the selected option and opens an item picker on a press. The caller owns the
 * selection: a choice goes out through `onChange`, and the button shows it only once it comes back
 * as `selected`.
 */
import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {useItemPicker} from '@/ui/dialogs/useItemPicker';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {getVerticalHitSlop, HitSlopArea} from '@/ui/widgets/HitSlopArea';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type FilterButtonProps<Choice> = {
  /** The label of the picker for screen readers. */
  label: MessageKey;
  options: readonly Choice[];
  /** Undefined until the options are loaded. */
  selected: Choice | undefined;
  onChange: (choice: Choice) => void;
};

/** A button that shows the selected filter of a list, and opens a picker with the other options. */
export function FilterButton<Choice extends {title: MessageKey}>({
  label,
  options,
  selected,
  onChange,
}: FilterButtonProps<Choice>) {
  // Serves both the button and the picker, so an option reads the same in both. Without a
  // selection, the placeholder for missing data appears.
  const getTitle = (choice: Choice | undefined) => (choice ? i18nt(choice.title) : Constant.NO_DATA_SHOW);
  const choose = useItemPicker({
    items: options,
    selected,
    getTitle,
    label: i18nt(label),
    // Passes on only an actual option, so callers need not handle an empty choice.
    onChange: choice => choice && onChange(choice),
  });

  // The button stays disabled until there is a selection, which also keeps the picker closed while
  // the options are loading.
  return (
    <SubTouchableOpacity disabled={!selected} hitSlop={reach} onPress={choose} style={styles.button}>
      <HitSlopArea {...reach} />
      <SubText t14 numberOfLines={1} style={styles.title}>
        {getTitle(selected)}
      </SubText>
      <Icon name="unfold" size={scaleSize(16)} color={ColorPalette.f707487} />
    </SubTouchableOpacity>
  );
}

const HEIGHT = scaleSize(32);
const reach = getVerticalHitSlop(HEIGHT);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: spacing.s4,
    paddingHorizontal: spacing.s8,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: ColorPalette.fC1C5CF,
  },
  title: {flex: 1},
});
