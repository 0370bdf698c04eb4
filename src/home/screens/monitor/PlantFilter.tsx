/*
 * Shows a side panel in which a draft of the plant filter is edited. The draft starts from the
 * current filter, each card changes one condition in it, and `confirm` hands the result to the
 * caller. The regions are held in a state of their own, because they are chosen on another page.
 * Closing the panel or pressing the strip beside it calls `onCancel` and passes no conditions on.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {showToast} from '@/foundation/feedback/toast';
import {getAccessibilityLabel} from '@/foundation/i18n/accessibilityLabel';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {normalizePositiveNumber} from '@/foundation/text/numberFilters';
import {type FilterOption, NormalCard} from '@/home/screens/filter/NormalCard';
import {PickValueCard} from '@/home/screens/filter/PickValueCard';
import * as options from '@/home/screens/filter/plantFilterOptions';
import {RangeValueCard} from '@/home/screens/filter/RangeValueCard';
import {initialPlantFilterResult, type PlantFilterResult} from '@/store/records/plantListDefaults';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {ButtonBar} from '@/ui/dialogs/ButtonBar';
import {ModalFrame} from '@/ui/dialogs/ModalFrame';
import {useInsets} from '@/ui/useInsets';
import {useSyncedState} from '@/ui/useSyncedState';
import {SubTouchableOpacity} from '@/ui/widgets/SubTouchableOpacity';

/** The conditions in this panel. The status is selected in `PlantStatusPicker`. */
export type PlantConditions = Omit<PlantFilterResult, 'status'>;

type PlantFilterProps = {
  filter: PlantFilterResult;
  /**
   * The selected tags are looked up in a `Set`, which compares strictly: the keys 5 and '5' count
   * as different tags. The keys here must have the same type as those in the filter.
   */
  tags: FilterOption<string | number>[];
  regions: PlantFilterResult['regionList'];
  onCancel: () => void;
  /**
   * The result has no status, so the caller has to keep the current one when it applies the
   * conditions.
   */
  onConfirm: (result: PlantConditions) => void;
  /** Called before the region picker opens. The panel has to be hidden until the user returns. */
  onTemporaryHide: () => void;
};

/** A panel for editing the filter of the plant list. The changes are applied when the user presses "OK". */
export function PlantFilter({filter, tags, regions, onCancel, onConfirm, onTemporaryHide}: PlantFilterProps) {
  const insets = useInsets();
  // Used as the initial value only; a new `filter` prop doesn't replace the draft. The type leaves
  // out `regionList`, but the object still carries it and the status at run time.
  const [conditions, setConditions] = useState<Omit<PlantConditions, 'regionList'>>(filter);
  // Starts from the `regions` prop, not from `filter.regionList`. Region changes have to go
  // through `setRegionList`, because `confirm` ignores a list stored in `conditions`.
  const [regionList, setRegionList] = useSyncedState(regions);
  const {from, capacity, isFollowed, production, type, gridType, tagSet} = conditions;
  // Merges into the conditions of the current render, so a second call in the same event would
  // discard the first one's change. The merge is shallow: `capacity` has to be passed whole, with
  // both `min` and `max`.
  const updateConditions = (changed: Partial<PlantConditions>) => setConditions({...conditions, ...changed});

  // Clears the draft only. The panel stays open and the list keeps its filter until the user
  // confirms.
  const reset = () => {
    setConditions(initialPlantFilterResult());
    setRegionList([]);
  };
  // Names each field instead of spreading `conditions`, which may also hold the status and an
  // outdated `regionList` at run time.
  const confirm = () =>
    onConfirm({from, capacity, isFollowed, production, type, gridType, tagSet, regionList});
  // Hides the panel before navigating. The picker receives the regions of the draft, including a
  // choice that hasn't been confirmed yet.
  const pickRegion = () => {
    onTemporaryHide();
    navigateByRoot('AreaPickerPage', {regions: regionList, usage: 'plantList'});
  };
  const toggleTag = ({key}: FilterOption<string | number>) => {
    // Copy the set, because it belongs to the current filter, which must not change before "OK" is pressed.
    const changed = new Set(tagSet);
    // `delete` returns true if the key was in the set, so one line covers both directions. From
    // {1, 2}, pressing 2 gives {1}, and pressing 3 gives {1, 2, 3}.
    if (!changed.delete(key)) changed.add(key);
    // The limit is checked on the copy. If it is exceeded, the copy is dropped and the draft keeps
    // its former tags.
    if (changed.size > Constant.PLANT.TAG_MAX) showToast(i18nt('PlantFilter_330_1_14'));
    else updateConditions({tagSet: changed});
  };

  // Pressing the selected production, grid type or plant type again clears it, to 0 or to an empty
  // string. The first card has no such way back, since one of its options must stay selected. A
  // capacity option without an upper bound, such as a `min` of 5 and no `max`, becomes '5' and ''.
  return (
    <ModalFrame placement="whole" label={i18nt('FilterBar_325_1_0')} onBackKey={onCancel}>
      <View style={styles.beside}>
        <SubTouchableOpacity
          accessibilityLabel={getAccessibilityLabel('close')}
          style={styles.strip}
          onPress={onCancel}
        />
        <View style={[styles.panel, {paddingTop: insets.top, paddingBottom: insets.bottom}]}>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.whole}>
            <NormalCard
              title={i18nt('PlantFilter_330_1_15')}
              options={options.fromOptionList()}
              selectedOptions={new Set([from])}
              isMustSelected
              onOptionPress={({key}) => updateConditions({from: key})}
            />
            <RangeValueCard
              title={`${i18nt('PlantFilter_330_1_16')}(kWp)`}
              {...capacity}
              minPlaceholder={i18nt('PlantFilter_330_1_17')}
              maxPlaceholder={i18nt('PlantFilter_330_1_18')}
              options={options.capacityOptionList}
              onOptionPress={({min, max}) =>
                updateConditions({capacity: {min: String(min ?? ''), max: String(max ?? '')}})
              }
              onChangeText={(isMin, text) =>
                updateConditions({
                  capacity: {...capacity, [isMin ? 'min' : 'max']: normalizePositiveNumber(text)},
                })
              }
            />
            <View style={styles.divider} />
            <PickValueCard
              title={i18nt('PlantFilter_330_1_19')}
              value={regionList.map(({name}) => name).join(' > ')}
              onCardPress={pickRegion}
            />
            <NormalCard
              title={i18nt('PlantFilter_330_1_20')}
              options={options.followOptionList()}
              selectedOptions={new Set([isFollowed])}
              onOptionPress={() => updateConditions({isFollowed: !isFollowed})}
            />
            <NormalCard
              title={i18nt('PlantFilter_330_1_21')}
              options={tags}
              selectedOptions={tagSet}
              onOptionPress={toggleTag}
            />
            <View style={styles.divider} />
            <NormalCard
              title={i18nt('creat_plant125')}
              options={options.productionOptionList()}
              selectedOptions={new Set([production])}
              onOptionPress={({key}) => updateConditions({production: key === production ? 0 : key})}
            />
            <NormalCard
              title={i18nt('PlantFilter_330_1_24')}
              options={options.gridTypeOptionList()}
              selectedOptions={new Set([gridType])}
              onOptionPress={({key}) => updateConditions({gridType: key === gridType ? '' : key})}
            />
            <NormalCard
              title={i18nt('PlantFilter_330_1_23')}
              options={options.typeOptionList()}
              selectedOptions={new Set([type])}
              onOptionPress={({key}) => updateConditions({type: key === type ? '' : key})}
            />
          </ScrollView>
          <ButtonBar
            isDebounced
            negative={{text: i18nt('PlantFilter_330_1_26'), onPress: reset}}
            positive={{text: i18nt('PlantFilter_330_1_27'), onPress: confirm}}
          />
        </View>
      </View>
    </ModalFrame>
  );
}

/**
 * The strip has a fixed width and the panel fills the rest of the row, so there is room to press
 * beside the panel on any screen wider than the strip.
 */
const styles = StyleSheet.create({
  beside: {flex: 1, flexDirection: 'row'},
  whole: {flex: 1},
  strip: {width: scaleSize(60)},
  panel: {flex: 1, backgroundColor: ColorPalette.white},
  divider: {height: spacing.s8, backgroundColor: ColorPalette.backgroundColor},
});
