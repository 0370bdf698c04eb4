/**
 * For route tables: a screen whose code is fetched when somebody opens it for the first time, as in
 * `screen: fetched(() => import('./PlantDetailPage').then(m => m.PlantDetailPage))`.
 */
import {useEffect, useEffectEvent, useState, type ComponentType} from 'react';
import {ScreenOnItsWay} from './ScreenOnItsWay';

const TRY_AGAIN_AFTER = 3000;

type StackPlace = {navigation?: {getState?(): {type?: string; index: number}}};

/**
 * The result has the parameters of the page, so that whoever opens it has to bring them. `NoInfer` keeps a table
 * with a type of its own from replacing them.
 */
export function fetched<Page extends (props: any) => any>(
  load: () => Promise<Page>,
): (() => NoInfer<Page>) & {ahead: () => void} {
  let page: Page | undefined;

  function FetchedScreen(props: StackPlace) {
    const [there, setThere] = useState(() => page);
    const [hasFailed, setFailed] = useState(false);

    const fetchPage = () =>
      load().then(
        loaded => {
          page = loaded;
          setThere(() => loaded);
        },
        (failure: unknown) => {
          console.warn('A screen could not be fetched.', failure);
          setFailed(true);
        },
      );

    const attempt = useEffectEvent(fetchPage);
    useEffect(() => {
      if (there) return;
      if (!hasFailed) void attempt();
      const timer = hasFailed && setInterval(() => void attempt(), TRY_AGAIN_AFTER);
      return () => clearInterval(timer || undefined);
    }, [there, hasFailed]);

    if (there) {
      const Shown = there as ComponentType<object>;
      return <Shown {...props} />;
    }
    const {type, index = 0} = props.navigation?.getState?.() ?? {};
    return (
      <ScreenOnItsWay
        hasWayBack={type === 'stack' && index > 0}
        hasFailed={hasFailed}
        onTryAgain={() => setFailed(false)}
      />
    );
  }

  /** For screens that are likely to be opened next. One that cannot be fetched yet is fetched when it opens. */
  const ahead = () =>
    void load().then(
      loaded => {
        page = loaded;
      },
      () => {},
    );

  // The navigator asks for the component at each drawing, and a new one would start the screen anew.
  return Object.assign(() => FetchedScreen as unknown as NoInfer<Page>, {ahead});
}
