/** A name of the user to edit, with "Save" in the header. */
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
  /** What is wrong with the name. */
  fault?: MessageKey;
  isSaving: boolean;
  onSave: () => void;
};

export function NameForm({
  navigation,
  title,
  name,
  onChange,
  maxLength,
  fault,
  isSaving,
  onSave,
}: NameFormProps) {
  const refusal = useRefusal({name});
  useSaveButton(navigation, {isBusy: isSaving}, () => {
    if (fault) return refusal.explain({field: 'name', message: i18nt(fault)});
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
          {...refusal.of('name')}
          value={name}
          onChangeText={onChange}
        />
      </FrozenArea>
    </KeyboardAwareScroll>
  );
}
