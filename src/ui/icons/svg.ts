/** What an icon is drawn with. */
export {Path, Svg} from 'react-native-svg';
