import type {LoginMethod} from '@/foundation/enums/app';
import {i18nt} from '@/foundation/i18n/i18n';
import {spacing} from '@/theme/spacing';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {availableLoginMethods, loginMethods} from './loginMethods';

type LoginTabsProps = {selected: LoginMethod; onSelect: (method: LoginMethod) => void};

/** Tabs for signing in with an e-mail address, a mobile number or a username. */
export const LoginTabs = ({selected, onSelect}: LoginTabsProps) => (
  <ScrollTabBar
    data={availableLoginMethods.map(method => i18nt(loginMethods[method].title))}
    activeIndex={availableLoginMethods.indexOf(selected)}
    onChange={index => {
      const method = availableLoginMethods[index]!;
      // Selecting a method clears the fields, so ignore taps on the selected tab.
      if (method !== selected) onSelect(method);
    }}
    isFillWidth={false}
    style={{marginHorizontal: spacing.s8}}
  />
);
