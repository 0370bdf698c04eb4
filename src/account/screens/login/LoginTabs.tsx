/** Chooses by which kind of account name one signs in. */
import type {LoginMethod} from '@/foundation/enums/app';
import {i18nt} from '@/foundation/i18n/i18n';
import {spacing} from '@/theme/spacing';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {loginMethods, offeredMethods} from './loginMethods';

type LoginTabsProps = {chosen: LoginMethod; onChoose: (method: LoginMethod) => void};

export const LoginTabs = ({chosen, onChoose}: LoginTabsProps) => (
  <ScrollTabBar
    data={offeredMethods.map(method => i18nt(loginMethods[method].title))}
    activeIndex={offeredMethods.indexOf(chosen)}
    onChange={index => {
      const method = offeredMethods[index]!;
      // Another choice empties what was typed.
      if (method !== chosen) onChoose(method);
    }}
    isFillWidth={false}
    style={{marginHorizontal: spacing.s8}}
  />
);
