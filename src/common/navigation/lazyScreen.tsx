import {type ComponentType, useEffect, useEffectEvent, useState} from 'react';
import {ScreenPlaceholder} from './ScreenPlaceholder';

/** Milliseconds. */
const RETRY_INTERVAL = 3000;

type LazyScreenProps = {navigation?: {getState?(): {type?: string; index: number}}};

/**
 * Loads the code of a screen when the user opens it for the first time. For route tables: `screen: lazyScreen(() =>
 * import('./PlantDetailPage').then(m => m.PlantDetailPage))`.
 *
 * The result has the type of the page, from which the compiler derives the parameters of the route. Without `NoInfer`,
 * the type of the table could replace it.
 */
export function lazyScreen<Page extends (props: any) => any>(
  load: () => Promise<Page>,
): (() => NoInfer<Page>) & {ahead: () => void} {
  let page: Page | undefined;

  function LazyScreen(props: LazyScreenProps) {
    const [loadedPage, setLoadedPage] = useState(() => page);
    const [hasFailed, setFailed] = useState(false);

    const startLoading = () =>
      load().then(
        loaded => {
          page = loaded;
          setLoadedPage(() => loaded);
        },
        (failure: unknown) => {
          console.warn('The code of a screen could not be loaded.', failure);
          setFailed(true);
        },
      );

    const loadPage = useEffectEvent(startLoading);
    useEffect(() => {
      if (loadedPage) return;
      if (!hasFailed) void loadPage();
      const timer = hasFailed && setInterval(() => void loadPage(), RETRY_INTERVAL);
      return () => clearInterval(timer || undefined);
    }, [loadedPage, hasFailed]);

    if (loadedPage) {
      const Component = loadedPage as ComponentType<object>;
      return <Component {...props} />;
    }
    const {type, index = 0} = props.navigation?.getState?.() ?? {};
    return (
      <ScreenPlaceholder
        hasBackButton={type === 'stack' && index > 0}
        hasFailed={hasFailed}
        onRetry={() => setFailed(false)}
      />
    );
  }

  /** Preloads the screen. If that fails, it is loaded when the user opens it. */
  const ahead = () =>
    void load().then(
      loaded => {
        page = loaded;
      },
      () => {},
    );

  // The navigator calls this function at each render. A new component each time would reset the state of the screen.
  return Object.assign(() => LazyScreen as unknown as NoInfer<Page>, {ahead});
}
