/** Opens the next step, unless the user has gone back while the service was being asked. */
import type {ScreenProps} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';

export function goOn(navigation: ScreenProps['navigation'], step: string): void {
  if (navigation.isFocused()) navigateByMerge(navigation, step);
}
