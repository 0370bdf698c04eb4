/** Decides what the phone's back button does on a screen, while that screen is the one in front. */
import {useEffect, useEffectEvent} from 'react';
import {addBackListener} from '@/foundation/platform/backButton';

export function useBackButton(navigation: {isFocused(): boolean}, goBack: () => void) {
  const takePress = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    goBack();
    return true;
  });
  useEffect(() => addBackListener(() => takePress()), []);
}
