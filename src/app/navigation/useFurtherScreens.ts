/** Brings the screens that follow the first page. Whoever wants to open one earlier waits until they are there. */
import type {NavigationAction} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {navigationRef} from '@/foundation/holders/navigation';
import {whenIdle} from '@/foundation/platform/whenIdle';
import {importFurther} from './importFurther';

type Further = typeof import('./FurtherScreens');

const TRY_AGAIN_AFTER = 3000;

/** The first page comes first, but not for ever. */
const PATIENCE = 1000;

export function useFurtherScreens() {
  const [further, setFurther] = useState<Further>();
  const isFetching = useRef(false);
  const waiting = useRef<NavigationAction[]>([]);

  const fetchFurther = () => {
    if (isFetching.current) return;
    isFetching.current = true;
    importFurther().then(setFurther, (failure: unknown) => {
      console.warn('The screens could not be fetched; trying again.', failure);
      isFetching.current = false;
      setTimeout(fetchFurther, TRY_AGAIN_AFTER);
    });
  };

  const begin = useEffectEvent(fetchFurther);
  useEffect(() => whenIdle(() => begin(), PATIENCE), []);

  useEffect(() => {
    if (!further || waiting.current.length === 0) return;
    LoadingManager.dismissLoadingNow();
    for (const action of waiting.current) navigationRef.current?.dispatch(action);
    waiting.current = [];
  }, [further]);

  /** For the navigator's `onUnhandledAction`, as long as it does not know the screens. */
  const goWhenThere = (action: NavigationAction) => {
    const leadsToScreen = action.payload && ('name' in action.payload || 'routes' in action.payload);
    if (!leadsToScreen) return;
    waiting.current.push(action);
    LoadingManager.startShowLoading();
    fetchFurther();
  };

  return {further, goWhenThere};
}
