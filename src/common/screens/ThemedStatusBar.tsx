import {StatusBar} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';

/** Sets the colours of the status bar: white icons, or dark ones on a white background. */
export const ThemedStatusBar = ({color = ThemePalette.themeColor}: {color?: string}) => (
  <StatusBar
    hidden={false}
    backgroundColor={color}
    barStyle={color === ColorPalette.white ? 'dark-content' : 'light-content'}
  />
);
