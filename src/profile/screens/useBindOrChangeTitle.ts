import {useLayoutEffect, useState} from 'react';
import type {MessageKey} from '@/catalogue';
import type {Navigation} from '@/common/navigation/rootStack';
import {i18nt} from '@/foundation/i18n/i18n';

/** Sets the title of the page: `titles.change` if the account already has a value, otherwise `titles.bind`. */
export function useBindOrChangeTitle(
  navigation: Navigation,
  current: string | undefined,
  titles: {change: MessageKey; bind: MessageKey},
) {
  // The title must not change when the new value is saved, shortly before the page closes.
  const [title] = useState(i18nt(current ? titles.change : titles.bind));
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);
}
