import {RefreshControl, type RefreshControlProps} from 'react-native';
import {ThemePalette} from '@/theme/palette';

/** Reloads a list when the user pulls it down. Pass it as the `refreshControl` of the list. */
export const PullToRefresh = (props: RefreshControlProps) => (
  <RefreshControl
    titleColor={ThemePalette.themeColor}
    tintColor={ThemePalette.refreshTintColor}
    colors={[ThemePalette.refreshTintColor]}
    {...props}
  />
);
