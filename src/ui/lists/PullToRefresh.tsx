/** Pulling a list down to load it anew. Goes into the `refreshControl` of a list. */
import {RefreshControl, type RefreshControlProps} from 'react-native';
import {ThemePalette} from '@/theme/palette';

export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl
    titleColor={ThemePalette.themeColor}
    tintColor={ThemePalette.refreshTintColor}
    colors={[ThemePalette.refreshTintColor]}
    {...props}
  />
);
