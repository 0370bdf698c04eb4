/*
 * Shows the form for a new or an existing plant and connects the hooks behind it. `usePlantForm`
 * owns the values and the validation result; the hooks for the location, the cover image and
 * saving all work on that same `form` object. Values that are chosen on another page leave through
 * `openFieldPicker` and come back as a result in the route, which the `usePostBack` handler writes
 * into the form. The visible fields are derived from the values on each render.
 */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {PlantCreationSteps} from '@/domain/plants/PlantCreationSteps';
import type {PlantArea} from '@/domain/plants/plantRegion';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RouteName} from '@/foundation/platform/routes';
import {getFieldGroups, type FieldKey} from '@/plantForm/model/plantFields';
import {applyRegion, type PlantFormValues} from '@/plantForm/model/plantFormValues';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import type {DictionaryEntry} from '@/store/slices/common';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {openFieldPicker} from './form/openFieldPicker';
import {PlantFormField} from './form/PlantFormField';
import {SavingOverlay} from './form/SavingOverlay';
import {useCoverUpload} from './form/useCoverUpload';
import {usePlantForm} from './form/usePlantForm';
import {usePlantLocation} from './form/usePlantLocation';
import {useSavePlant} from './form/useSavePlant';
import {useScrollIntoView} from './form/useScrollIntoView';
import {useTimezonesAndCurrencies} from './form/useTimezonesAndCurrencies';

/** The result of a page on which the user selects the value of a field. */
type PickerResult =
  | {type: 'location'; curParams: NonNullable<PlantFormValues['location']>}
  | {type: 'region'; curParams: PlantArea[]}
  | {type: 'timezone' | 'currency'; curParams: DictionaryEntry};

/**
 * The mode decides which other properties exist. Without a mode the page creates a plant, and only
 * `EDIT_PLANT` comes with an ID and a record.
 */
export type PlantFormParams = {
  /** The screen that "Back" opens, also on the page that follows the creation of a plant. */
  backTo?: RouteName;
  /**
   * `type` determines the shape of `curParams`: coordinates, a list of areas or a dictionary
   * entry.
   */
  post?: PostBack & PickerResult;
} & (
  | {plantFormMode?: 'ADD_PLANT'}
  /** `plantInfo` is the whole record of the plant, because the service replaces all of it. */
  | {plantFormMode: 'EDIT_PLANT'; plantId: PlantId; plantInfo: PlantDetailInfo}
);

/** The form that creates or edits a plant. */
export function PlantFormPage({navigation, route}: ScreenProps<PlantFormParams>) {
  const {params} = route;
  // Comparing the mode narrows the union, so `plant` has `plantId` and `plantInfo` wherever it is
  // defined. A missing mode and `ADD_PLANT` both give undefined.
  const plant = params.plantFormMode === 'EDIT_PLANT' ? params : undefined;
  const isNew = !plant;
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const dictionaries = useTimezonesAndCurrencies();
  // Has to come before the hooks below that take `form`. For a new plant it gets no record.
  const form = usePlantForm(plant?.plantInfo);
  const place = usePlantLocation(form, isNew);
  const cover = useCoverUpload(form);
  const {scroll, content, registerField, scrollToField} = useScrollIntoView<FieldKey>();
  const {save, isSaving} = useSavePlant(form, {navigation, page: route, plant, backTo: params.backTo});

  // An effect event reads the latest form without being a dependency. The effect therefore runs
  // when the validation result changes, and not after each change of a value. React compares the
  // results by identity, so failing twice on the same field scrolls again only if the second
  // result is a new object.
  const focusInvalidField = useEffectEvent(() => {
    // There is no result before the first validation, and a passed one has no key. In both cases
    // the page stays where it is.
    if (form.validationResult?.key) scrollToField(form.validationResult.key);
  });
  // In an effect, because the fields cannot get the focus until the form is enabled again after saving.
  useEffect(() => focusInvalidField(), [form.validationResult]);

  usePostBack<PickerResult>(route, ({type, curParams}) => {
    switch (type) {
      case 'location':
        // Copies just the two coordinates, so other properties of the picker's result do not get
        // into the form values.
        return place.selectLocation({latitude: curParams.latitude, longitude: curParams.longitude});
      case 'region':
        // Needs the current values, because `applyRegion` compares the old country with the new
        // one. If they differ, the currency and the time zone change as well.
        return form.setValues(now => applyRegion(now, curParams));
      case 'timezone':
      case 'currency':
        // `type` is also the name of the form field. Only the code is stored; its display name is
        // looked up in `dictionaries`.
        return form.change({[type]: curParams.code});
    }
  });

  // The image is the one field without a picker page here: the upload hook selects it.
  const openFieldEditor = (key: FieldKey) =>
    key === 'stationImage' ? cover.selectImage() : openFieldPicker(navigation, key, form.values);

  // The parameters match those of `map`, where `block` is the card's own list. Hidden fields are
  // already left out, so `isLast` marks the last visible one: `timezone` in the second card, or
  // `theoryConsumeProportion` if the grid type shows it. The key is the field's name, so the
  // fields below keep their state when one such as `nmi` appears above them.
  const renderField = (key: FieldKey, index: number, block: FieldKey[]) => (
    <PlantFormField
      key={key}
      ref={registerField(key)}
      fieldKey={key}
      form={form}
      dictionaries={dictionaries}
      isNew={isNew}
      isBusy={place.loadingFields.includes(key)}
      isLast={index === block.length - 1}
      onPick={openFieldEditor}
    />
  );
  // The number of cards is fixed and only their fields vary, so the index is a stable key. The
  // button shows its loading state while the cover uploads or a field is still being looked up.
  // `SavingOverlay` is outside the scroll view, so it does not move with the content.
  return (
    <View style={CommonStyles.container}>
      <ThemedStatusBar />
      <KeyboardAwareScroll ref={scroll}>
        <DisabledArea isDisabled={isSaving}>
          <View ref={content} style={styles.content}>
            <PlantCreationSteps current={1} />
            {getFieldGroups(form.values, isBusiness).map((block, index) => (
              <View key={index} style={styles.block}>
                {block.map(renderField)}
              </View>
            ))}
            <ActiveButton
              title={i18nt('all12')}
              loading={cover.isUploading || place.loadingFields.length > 0}
              onPress={save}
              style={styles.save}
            />
          </View>
        </DisabledArea>
      </KeyboardAwareScroll>
      {isSaving && <SavingOverlay />}
    </View>
  );
}

/**
 * The side margin belongs to each card and not to `content`, so the creation steps can use the
 * full width.
 */
const styles = StyleSheet.create({
  content: {rowGap: spacing.s12},
  block: {
    rowGap: spacing.s12,
    marginHorizontal: spacing.s16,
    paddingVertical: spacing.s12,
    paddingHorizontal: spacing.s8,
    borderRadius: radius.card,
    backgroundColor: ColorPalette.white,
  },
  save: {margin: spacing.s16},
});
