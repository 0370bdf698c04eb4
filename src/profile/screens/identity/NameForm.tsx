import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import {KeyboardAwareScroll} from '@/common/screens/KeyboardAwareScroll';
import {LightStatusBar} from '@/common/screens/LightStatusBar';
import {useSaveButton} from '@/common/screens/useSaveButton';
import {i18nt} from '@/foundation/i18n/i18n';
import {CommonStyles} from '@/theme/commonStyles';
import {useRefusal} from '@/ui/useRefusal';
import {FrozenArea} from '@/ui/widgets/FrozenArea';
import {SectionTextInput} from '@/ui/widgets/SectionTextInput';

type NameFormProps = {
  navigation: Navigation;
  title: MessageKey;
  name: string;
  onChange: (name: string) => void;
  maxLength: number;
  /** The message to show if the user saves an invalid name. */
  error?: MessageKey;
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
  const fieldErrors = useRefusal({name});
  useSaveButton(navigation, {isBusy: isSaving}, () => {
    if (error) return fieldErrors.explain({field: 'name', message: i18nt(error)});
    onSave();
  });

  return (
    <KeyboardAwareScroll style={CommonStyles.container}>
      <LightStatusBar />
      <FrozenArea isFrozen={isSaving}>
        <SectionTextInput
          title={i18nt(title)}
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={maxLength}
          {...fieldErrors.of('name')}
          value={name}
          onChangeText={onChange}
        />
      </FrozenArea>
    </KeyboardAwareScroll>
  );
}
