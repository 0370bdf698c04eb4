/** The bar above the log of upgrades. How they can have ended drops down from it, over the list. */
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {FirmwareUpdateFilterStatus, type FirmwareUpdateFilterItem} from '@/maintenance/firmwareStatus';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {ChoiceBarButton} from '@/ui/dialogs/ChoiceBar';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {Icon} from '@/ui/icons/Icon';
import {placeInApp} from '@/ui/placeInApp';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * `chosen` must be one of the objects in `FirmwareUpdateFilterStatus`, not a copy. The rows are
 * compared with `===`, so a copy would still give the bar its title but leave every row unmarked.
 */
type LogFilterProps = {
  chosen: FirmwareUpdateFilterItem;
  onChange: (filter: FirmwareUpdateFilterItem) => void;
};

export function LogFilter({chosen, onChange}: LogFilterProps) {
  // Points to the view that is measured on a press. `collapsable={false}` belongs to it: Android
  // may otherwise flatten a view that only wraps others, and there would be nothing to measure.
  const bar = useRef<View>(null);
  /** Where the bar ends, while the choice is open below it. */
  const [bottom, setBottom] = useState<number>();
  const open = async () => {
    // Measured again on each press, because the bar may have moved since the last one. With a top
    // of 100 and a height of 48, `bottom` becomes 148, which is the top margin of the list.
    const {top, height} = await placeInApp(bar.current);
    setBottom(top + height);
  };
  // Undefined means closed, not 0. The checks compare with undefined, so a bar that ends at 0
  // would still open.
  const close = () => setBottom(undefined);
  const title = i18nt(chosen.title);

  return (
    <View ref={bar} collapsable={false}>
      <ChoiceBarButton title={title} isOpen={bottom !== undefined} onPress={() => void open()} />
      {bottom !== undefined && (
        <ModalFrame
          place="whole"
          label={title}
          veilColor={ColorPalette.transparent}
          onPressVeil={close}
          onBackKey={close}
        >
          <ScrollView bounces={false} style={[styles.choices, {marginTop: bottom}]}>
            {Object.values(FirmwareUpdateFilterStatus).map(filter => (
              <Choice
                key={filter.value}
                title={i18nt(filter.title)}
                isChosen={filter === chosen}
                onPress={() => {
                  // The list closes before the parent hears of the choice. Pressing the row that
                  // is already chosen also calls `onChange`, with the same object.
                  close();
                  onChange(filter);
                }}
              />
            ))}
          </ScrollView>
          <View style={styles.dimmed} />
        </ModalFrame>
      )}
    </View>
  );
}

type ChoiceProps = {title: string; isChosen: boolean; onPress: () => void};

/**
 * The chosen row is marked for the eye by the icon and for screen readers by `aria-checked`.
 */
const Choice = ({title, isChosen, onPress}: ChoiceProps) => (
  <SubTouchableOpacity
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={styles.choice}
  >
    <SubText t14 theme={isChosen} style={styles.title}>
      {title}
    </SubText>
    {isChosen && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
  </SubTouchableOpacity>
);

/**
 * `flexGrow: 0` keeps the list as high as its rows, since a ScrollView grows by default. `dimmed`
 * then fills what is left below.
 */
const styles = StyleSheet.create({
  choices: {
    flexGrow: 0,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.divideLine,
    backgroundColor: ColorPalette.white,
  },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
  },
  title: {flex: 1},
  // The veil behind it takes the taps.
  dimmed: {flex: 1, backgroundColor: '#00000040', pointerEvents: 'none'},
});
