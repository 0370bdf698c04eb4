/*
 * Lets the user choose which upgrades the log shows. A press measures the bar, and the stored
 * lower edge both opens the menu and places it. A choice, a press on the backdrop or the back key
 * clears that edge again. The chosen filter itself belongs to the parent, which receives each
 * choice through `onChange`.
 */
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {type FirmwareUpdateFilterItem, FirmwareUpdateFilterStatus} from '@/maintenance/firmwareStatus';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {SelectBarButton} from '@/ui/dialogs/SelectBar';
import {Icon} from '@/ui/icons/Icon';
import {measureInApp} from '@/ui/measureInApp';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

type UpgradeLogFilterProps = {
  /**
   * Compared by identity with the entries of `FirmwareUpdateFilterStatus`, so pass an entry
   * itself. A filter rebuilt from its `value` would match no option.
   */
  chosen: FirmwareUpdateFilterItem;
  onChange: (filter: FirmwareUpdateFilterItem) => void;
};

/** A bar that shows the current filter of the upgrade log. A press opens a menu with all filters below the bar. */
export function UpgradeLogFilter({chosen, onChange}: UpgradeLogFilterProps) {
  // Needs a real native view to measure, hence `collapsable={false}` below. Android may remove
  // views that only affect the layout.
  const bar = useRef<View>(null);
  /** The distance from the top of the app to the lower edge of the bar. Only set while the menu is open. */
  const [bottom, setBottom] = useState<number>();
  const open = async () => {
    // The menu appears only after this measurement, so it never shows up first in a wrong place. A
    // bar at 56 with a height of 44 puts the menu at 100.
    const {top, height} = await measureInApp(bar.current);
    setBottom(top + height);
  };
  // Clears the position instead of keeping a separate flag, so the menu can't be open without a
  // position.
  const close = () => setBottom(undefined);
  const title = i18nt(chosen.title);

  return (
    <View ref={bar} collapsable={false}>
      <SelectBarButton title={title} isOpen={bottom !== undefined} onPress={() => void open()} />
      {bottom !== undefined && (
        <ModalFrame
          placement="whole"
          label={title}
          backdropColor={ColorPalette.transparent}
          onPressBackdrop={close}
          onBackKey={close}
        >
          <ScrollView bounces={false} style={[styles.choices, {marginTop: bottom}]}>
            {Object.values(FirmwareUpdateFilterStatus).map(filter => (
              <FilterOption
                key={filter.value}
                title={i18nt(filter.title)}
                isChosen={filter === chosen}
                onPress={() => {
                  // Closing only changes local state, so the menu goes away whatever the parent
                  // does with the filter, even if it is the current one.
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

type FilterOptionProps = {title: string; isChosen: boolean; onPress: () => void};

/**
 * Reserves no space for the icon of an option that isn't chosen. The title has `flex: 1`, so it
 * takes the whole row there and pushes the icon to the right edge in the chosen one.
 */
const FilterOption = ({title, isChosen, onPress}: FilterOptionProps) => (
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
 * The list must not grow, or it would cover the area that `dimmed` darkens below the last option.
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
  // Lets taps pass to the backdrop, which closes the menu.
  dimmed: {flex: 1, backgroundColor: '#00000040', pointerEvents: 'none'},
});
