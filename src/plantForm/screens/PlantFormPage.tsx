import {useEffect, useEffectEvent} from 'react';
import {StyleSheet, View} from 'react-native';
import {usePostBack, type PostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import type {PlantArea} from '@/domain/plants/plantRegion';
import {PlantSteps} from '@/domain/plants/PlantSteps';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RouteName} from '@/foundation/platform/routes';
import {formBlocks, type FieldKey} from '@/plantForm/model/plantFields';
import {withRegion, type PlantFormValues} from '@/plantForm/model/plantFormValues';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantDetailInfo} from '@/store/records/plantRecord';
import type {DictionaryEntry} from '@/store/slices/common';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {radius, spacing} from '@/theme/spacing';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {openPicker} from './form/openPicker';
import {PlantFormField} from './form/PlantFormField';
import {useCover} from './form/useCover';
import {useDictionaries} from './form/useDictionaries';
import {useInSight} from './form/useInSight';
import {usePlantForm} from './form/usePlantForm';
import {usePlantPlace} from './form/usePlantPlace';
import {usePlantSaving} from './form/usePlantSaving';
import {WaitCover} from './form/WaitCover';

/** The result of a page on which the user selects the value of a field. */
type PickerResult =
  | {type: 'location'; curParams: NonNullable<PlantFormValues['location']>}
  | {type: 'region'; curParams: PlantArea[]}
  | {type: 'timezone' | 'currency'; curParams: DictionaryEntry};

export type PlantFormParams = {
  /** The screen that "Back" opens, also on the page that follows the creation of a plant. */
  backTo?: RouteName;
  post?: PostBack & PickerResult;
} & (
  | {plantFormMode?: 'ADD_PLANT'}
  /** `plantInfo` is the whole record of the plant, because the service replaces all of it. */
  | {plantFormMode: 'EDIT_PLANT'; plantId: PlantId; plantInfo: PlantDetailInfo}
);

/** The form that creates or edits a plant. */
export function PlantFormPage({navigation, route}: ScreenProps<PlantFormParams>) {
  const {params} = route;
  const plant = params.plantFormMode === 'EDIT_PLANT' ? params : undefined;
  const isNew = !plant;
  const isBusiness = useAppSelector(state => checkAccountIsBusiness(state.permissionInfo.accountType));
  const dictionaries = useDictionaries();
  const form = usePlantForm(plant?.plantInfo);
  const place = usePlantPlace(form, isNew);
  const cover = useCover(form);
  const {scroll, content, keep, bring} = useInSight<FieldKey>();
  const {save, isSaving} = usePlantSaving(form, {navigation, page: route, plant, backTo: params.backTo});

  const focusInvalidField = useEffectEvent(() => {
    if (form.fault?.key) bring(form.fault.key);
  });
  // In an effect, because the fields cannot get the focus until the form is enabled again after saving.
  useEffect(() => focusInvalidField(), [form.fault]);

  usePostBack<PickerResult>(route, ({type, curParams}) => {
    switch (type) {
      case 'location':
        return place.moveTo({latitude: curParams.latitude, longitude: curParams.longitude});
      case 'region':
        return form.setValues(now => withRegion(now, curParams));
      case 'timezone':
      case 'currency':
        return form.change({[type]: curParams.code});
    }
  });

  const openFieldEditor = (key: FieldKey) =>
    key === 'stationImage' ? cover.renew() : openPicker(navigation, key, form.values);

  const renderField = (key: FieldKey, index: number, block: FieldKey[]) => (
    <PlantFormField
      key={key}
      ref={keep(key)}
      fieldKey={key}
      form={form}
      dictionaries={dictionaries}
      isNew={isNew}
      isBusy={place.sought.includes(key)}
      isLast={index === block.length - 1}
      onPick={openFieldEditor}
    />
  );
  return (
    <View style={CommonStyles.container}>
      <LightStatusBar />
      <KeyboardAwareScroll ref={scroll}>
        <FrozenArea isFrozen={isSaving}>
          <View ref={content} style={styles.content}>
            <PlantSteps current={1} />
            {formBlocks(form.values, isBusiness).map((block, index) => (
              <View key={index} style={styles.block}>
                {block.map(renderField)}
              </View>
            ))}
            <ActiveButton
              title={i18nt('all12')}
              loading={cover.isUploading || place.sought.length > 0}
              onPress={save}
              style={styles.save}
            />
          </View>
        </FrozenArea>
      </KeyboardAwareScroll>
      {isSaving && <WaitCover />}
    </View>
  );
}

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
