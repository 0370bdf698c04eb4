import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {useItemChoice} from '@/ui/dialogs/useItemChoice';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {reachUpAndDown, TouchMargin} from '@/ui/widgets/TouchMargin';

type FilterButtonProps<Choice> = {
  /** The label of the picker for screen readers. */
  label: MessageKey;
  choices: readonly Choice[];
  /** Undefined until the options are loaded. */
  chosen: Choice | undefined;
  onChange: (choice: Choice) => void;
};

/** A button that shows the selected filter of a list, and opens a picker with the other options. */
export function FilterButton<Choice extends {title: MessageKey}>({
  label,
  choices,
  chosen,
  onChange,
}: FilterButtonProps<Choice>) {
  const titleOf = (choice: Choice | undefined) => (choice ? i18nt(choice.title) : Constant.NO_DATA_SHOW);
  const choose = useItemChoice({
    items: choices,
    chosen,
    titleOf,
    label: i18nt(label),
    onChange: choice => choice && onChange(choice),
  });

  return (
    <SubTouchableOpacity disabled={!chosen} hitSlop={reach} onPress={choose} style={styles.button}>
      <TouchMargin {...reach} />
      <SubText t14 numberOfLines={1} style={styles.title}>
        {titleOf(chosen)}
      </SubText>
      <Icon name="unfold" size={scaleSize(16)} color={ColorPalette.f707487} />
    </SubTouchableOpacity>
  );
}

const HEIGHT = scaleSize(32);
const reach = reachUpAndDown(HEIGHT);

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
