/** Puts "Save" into the header of a page. It is closed while the page saves. */
import {useEffectEvent, useLayoutEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {HeaderTextButton} from './HeaderTextButton';

export function useSaveButton(navigation: Navigation, isSaving: boolean, save: () => void) {
  const press = useEffectEvent(save);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton title={i18nt('all12')} isBusy={isSaving} onPress={() => press()} />
      ),
    });
  }, [navigation, isSaving]);
}
