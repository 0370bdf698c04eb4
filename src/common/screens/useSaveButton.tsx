/** Puts "Save" into the header of a page. It turns while the page saves, and is pale while there is nothing to save. */
import {useEffectEvent, useLayoutEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {HeaderTextButton} from './HeaderTextButton';

type SaveState = {isBusy: boolean; isActive?: boolean};

export function useSaveButton(
  navigation: Navigation,
  {isBusy, isActive = true}: SaveState,
  save: () => void,
) {
  const press = useEffectEvent(save);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton title={i18nt('all12')} {...{isBusy, isActive}} onPress={() => press()} />
      ),
    });
  }, [navigation, isBusy, isActive]);
}
