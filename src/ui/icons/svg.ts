/** The SVG components for icons on phones. */
export {Path, Svg} from 'react-native-svg';
