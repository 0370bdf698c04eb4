/** A page that either changes what the account has or gives it the first says in its header which it does. */
import {useLayoutEffect, useState} from 'react';
import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';

export function useBindingTitle(
  navigation: Navigation,
  current: string | undefined,
  titles: {change: MessageKey; bind: MessageKey},
) {
  // What has been saved is there before the page closes.
  const [title] = useState(i18nt(current ? titles.change : titles.bind));
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);
}
