/** The phone's status bar above a coloured header. */
import {StatusBar} from 'react-native';
import {ThemePalette} from '@/theme/palette';

export const LightStatusBar = ({color = ThemePalette.themeColor}: {color?: string}) => (
  <StatusBar hidden={false} backgroundColor={color} barStyle="light-content" />
);
