import {useEffectEvent, useLayoutEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';
import {HeaderTextButton} from './HeaderTextButton';

type SaveState = {isBusy: boolean; isActive?: boolean};

/**
 * Adds the button "Save" to the header of a page. It shows a spinner while `isBusy`, and is disabled unless `isActive`.
 */
export function useSaveButton(
  navigation: Navigation,
  {isBusy, isActive = true}: SaveState,
  save: () => void,
) {
  const callSave = useEffectEvent(save);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderTextButton title={i18nt('all12')} {...{isBusy, isActive}} onPress={() => callSave()} />
      ),
    });
  }, [navigation, isBusy, isActive]);
}
