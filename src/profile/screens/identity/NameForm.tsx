/*
 * Draws one controlled text field and registers the save action in the header. The parent owns the
 * name and decides whether it is valid; this component reports edits through `onChange` and calls
 * `onSave` only if `error` is not set.
 */
import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {ThemedStatusBar} from '@/common/screens/ThemedStatusBar';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {useFieldErrors} from '@/ui/useFieldErrors';
import {DisabledArea} from '@/ui/widgets/DisabledArea';
import {SectionTextInput} from '@/ui/widgets/SectionTextInput';

type NameFormProps = {
  navigation: Navigation;
  title: MessageKey;
  name: string;
  onChange: (name: string) => void;
  maxLength: number;
  /** The message to show if the user saves an invalid name. */
  error?: MessageKey;
  /**
   * While true, the field is disabled and the header button is busy, so the name cannot change
   * during the save.
   */
  isSaving: boolean;
  onSave: () => void;
};

/** A page with one text field, and "Save" in the header. */
export function NameForm({
  navigation,
  title,
  name,
  onChange,
  maxLength,
  error,
  isSaving,
  onSave,
}: NameFormProps) {
  // The key `name` links the value to its error, so `showErrorWithToast` and `getFieldProps` below
  // must use the same key.
  const fieldErrors = useFieldErrors({name});
  useSaveButton(navigation, {isBusy: isSaving}, () => {
    // Checked on saving rather than on typing, so a half-typed name raises no message. The return
    // keeps an invalid name from reaching `onSave`.
    if (error) return fieldErrors.showErrorWithToast({field: 'name', message: i18nt(error)});
    onSave();
  });

  return (
    <KeyboardAwareScroll style={CommonStyles.container}>
      <ThemedStatusBar />
      <DisabledArea isDisabled={isSaving}>
        <SectionTextInput
          title={i18nt(title)}
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={maxLength}
          {...fieldErrors.getFieldProps('name')}
          value={name}
          onChangeText={onChange}
        />
      </DisabledArea>
    </KeyboardAwareScroll>
  );
}
