import {useEffect, useEffectEvent} from 'react';
import {addBackListener} from '@/foundation/platform/backButton';

/** Replaces the action of the phone's back button while this screen is focused. */
export function useBackButton(navigation: {isFocused(): boolean}, goBack: () => void) {
  const handlePress = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    goBack();
    return true;
  });
  useEffect(() => addBackListener(() => handlePress()), []);
}
