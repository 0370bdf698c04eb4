/** The phone's status bar above a header: its signs are light, but for those on white. */
import {StatusBar} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';

export const LightStatusBar = ({color = ThemePalette.themeColor}: {color?: string}) => (
  <StatusBar
    hidden={false}
    backgroundColor={color}
    barStyle={color === ColorPalette.white ? 'dark-content' : 'light-content'}
  />
);
