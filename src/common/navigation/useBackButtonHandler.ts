import {useEffect, useEffectEvent} from 'react';
import {addBackButtonListener} from '@/foundation/platform/backButton';

/** Replaces the action of the phone's back button while this screen is focused. */
export function useBackButtonHandler(navigation: {isFocused(): boolean}, goBack: () => void) {
  const handlePress = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    goBack();
    return true;
  });
  useEffect(() => addBackButtonListener(() => handlePress()), []);
}
