/*
 * Shows the statuses as radio rows above a bar with a cancel and a confirm button. A press on a
 * row changes only local state; the parent learns of the choice when the user confirms. The
 * selected status is looked up again in `options` on each render, so what is highlighted and what
 * is returned come from the same, current object.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantStatusCount} from '@/store/records/plantListDefaults';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {ButtonBar} from '@/ui/dialogs/ButtonBar';
import {Icon} from '@/ui/icons/Icon';
import {SubText} from '@/ui/text/SubText';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/**
 * Partial, because the parent's current status need not carry every field, such as a count.
 */
type Status = Partial<PlantStatusCount>;

type PlantStatusPickerProps = {
  options: PlantStatusCount[];
  pickedOption: Status;
  onStatusPress: (status: Status) => void;
  onCancel: () => void;
};

/** Lets the user select the status by which the plant list is filtered. */
export function PlantStatusPicker({options, pickedOption, onStatusPress, onCancel}: PlantStatusPickerProps) {
  // Stores only the key, because the counts may be loaded while the panel is open.
  const [pickedKey, setPickedKey] = useState<PlantStatusCount['key']>();
  // Before the first press `pickedKey` is undefined, no option matches and the parent's
  // `pickedOption` applies. If 'building' is pressed while its count is null and 4 arrives later,
  // the lookup yields the entry with 4.
  const picked = options.find(({key}) => key === pickedKey) ?? pickedOption;
  return (
    <View style={styles.panel}>
      <ScrollView>
        {options.map(status => {
          // Compares keys and not objects, because `pickedOption` may be a different object from
          // the entry in `options`.
          const isPicked = status.key === picked.key;
          return (
            <SubTouchableOpacity
              key={status.key}
              acceptsRapidPresses
              accessibilityRole="radio"
              aria-checked={isPicked}
              onPress={() => setPickedKey(status.key)}
              style={[styles.row, isPicked && styles.picked]}
            >
              <SubText t14 style={styles.text}>
                {status.title}
                {status.count !== null && '：'}
                <SubText bold>{status.count}</SubText>
              </SubText>
              {isPicked && <Icon name="option-draw" size={scaleSize(16)} color={ThemePalette.themeColor} />}
            </SubTouchableOpacity>
          );
        })}
      </ScrollView>
      <ButtonBar
        isDebounced
        negative={{text: i18nt('all13'), onPress: onCancel}}
        positive={{text: i18nt('modal_chartParam_menu_58_1_4'), onPress: () => onStatusPress(picked)}}
      />
    </View>
  );
}

/**
 * The panel may shrink below its maximum height. Its list then scrolls, while the button bar stays
 * outside the scrolling area.
 */
const styles = StyleSheet.create({
  // Keeps a part of the plant list visible.
  panel: {flexShrink: 1, maxHeight: '62%', backgroundColor: ColorPalette.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touchTarget,
    paddingHorizontal: spacing.s16,
    paddingVertical: spacing.s8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ColorPalette.divideLine,
  },
  picked: {backgroundColor: '#E5F8F1'},
  text: {flex: 1},
});
