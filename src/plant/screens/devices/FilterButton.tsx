/** Says what a list is narrowed to, and offers the other choices. */
import {StyleSheet} from 'react-native';
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, WINDOW_HEIGHT} from '@/theme/screen';
import {radius, spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {useInsets} from '@/ui/useInsets';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';
import {TouchMargin, touchReach} from '@/ui/widgets/TouchMargin';

type FilterButtonProps<Choice> = {
  choices: readonly Choice[];
  chosen: Choice;
  onChange: (choice: Choice) => void;
};

/** Leaves room above the longest list. */
const MOST_HEIGHT = WINDOW_HEIGHT - 132;

export function FilterButton<Choice extends {title: MessageKey}>({
  choices,
  chosen,
  onChange,
}: FilterButtonProps<Choice>) {
  const {bottom} = useInsets();
  const titleOf = ({title}: Choice) => i18nt(title);
  const {MODAL_LIST_CHECKER_ITEM_HEIGHT: rowHeight} = Constant;

  const choose = () =>
    Dialog.showItemListChecker({
      datas: choices.map(titleOf),
      selectedItem: titleOf(chosen),
      height: Math.min(rowHeight * (choices.length + 1) + scaleSize(20), MOST_HEIGHT),
      safeAreaBottom: bottom,
      confirmHandler: title => {
        const found = choices.find(choice => titleOf(choice) === title);
        if (found && found !== chosen) onChange(found);
      },
    });

  return (
    <SubTouchableOpacity hitSlop={reach} onPress={choose} style={styles.button}>
      <TouchMargin {...reach} />
      <SubText t14 numberOfLines={1} style={styles.title}>
        {titleOf(chosen)}
      </SubText>
      <Icon name="unfold" size={scaleSize(16)} color={ColorPalette.f707487} />
    </SubTouchableOpacity>
  );
}

const HEIGHT = scaleSize(32);
const reach = {top: touchReach(HEIGHT), bottom: touchReach(HEIGHT)};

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
