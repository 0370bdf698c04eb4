import {View} from 'react-native';
import {PickerField} from '@/common/forms/PickerField';
import {i18nt} from '@/foundation/i18n/i18n';
import {getStartOfDay} from '@/foundation/units/zoneDays';
import {
  formatFormFieldValue,
  getMoneyUnit,
  getFieldTitle,
  type Dictionaries,
} from '@/plantForm/model/fieldTexts';
import {plantFields, type FieldKey, type PlantField} from '@/plantForm/model/plantFields';
import {PLANT_FORM_FIELD_RESULT_CODE, getSuggestionMessageKey} from '@/plantForm/model/validateFormField';
import {spacing} from '@/theme/spacing';
import {CoverField} from './CoverField';
import {DateField} from './DateField';
import {FieldHelpButton} from './FieldHelpButton';
import {PlantTextField} from './PlantTextField';
import {RadioField} from './RadioField';
import {SuggestionCard} from './SuggestionCard';
import type {PlantForm} from './usePlantForm';
import type {FieldControl} from './useScrollIntoView';

type PlantFormFieldProps = {
  /**
   * Receives the control that gets the focus if the value is invalid. Radio buttons and the cover image have none,
   * because their values are always valid.
   */
  ref: (control: FieldControl | null) => void;
  fieldKey: FieldKey;
  form: PlantForm;
  dictionaries: Dictionaries;
  isNew: boolean;
  /** True while the value is loading. */
  isBusy: boolean;
  isLast: boolean;
  /** Opens the page or the dialog on which the user selects the value. */
  onPick: (key: FieldKey) => void;
};

/** A field of the plant form, with a suggestion below it if its value is unlikely. */
export function PlantFormField({
  ref,
  fieldKey,
  form,
  dictionaries,
  isNew,
  isBusy,
  isLast,
  onPick,
}: PlantFormFieldProps) {
  const {values} = form;
  const field: PlantField = plantFields[fieldKey];
  const code = form.getResultCode(fieldKey);
  const suggestion = getSuggestionMessageKey(code);
  const moneyUnit = getMoneyUnit(fieldKey, values, dictionaries);
  const value = formatFormFieldValue(fieldKey, values, dictionaries);
  const change = (changed: string | number) => form.change({[fieldKey]: changed});

  const shared = {
    title: getFieldTitle(fieldKey, (isNew && moneyUnit) || undefined),
    titleItem: field.tip && <FieldHelpButton {...field.tip} />,
    mustInput: field.isMandatory,
    mustInputWidth: spacing.s8,
    isInvalid: code === PLANT_FORM_FIELD_RESULT_CODE.error,
    hasLine: !isLast,
  };
  const renderInput = () => {
    switch (field.kind) {
      case 'input':
        return (
          <PlantTextField
            {...shared}
            ref={ref}
            field={field}
            value={value}
            unit={isNew ? '' : moneyUnit}
            onChange={change}
          />
        );
      case 'nextPageDone':
        return (
          <PickerField
            {...shared}
            ref={ref}
            isBusy={isBusy}
            value={value}
            placeholder={field.placeholder && i18nt(field.placeholder)}
            onPress={() => onPick(fieldKey)}
          />
        );
      case 'singleChoice':
        return <RadioField {...shared} choices={field.choices} value={value} onChange={change} />;
      case 'datePicker':
        return (
          <DateField
            {...shared}
            ref={ref}
            formattedValue={value}
            value={values.startOperatingTime}
            zone={values.timezone}
            // The time zone may have changed while the dialog was open.
            onChange={day =>
              form.setValues(now => ({...now, startOperatingTime: getStartOfDay(day, now.timezone)}))
            }
          />
        );
      case 'image':
        return <CoverField {...shared} address={value} onPress={() => onPick(fieldKey)} />;
    }
  };

  return (
    <View>
      {renderInput()}
      {suggestion && <SuggestionCard text={i18nt(suggestion)} onIgnore={() => form.ignore(code)} />}
    </View>
  );
}
