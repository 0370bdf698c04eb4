/** The thin line under a row. Side margins in its style indent it. */
import type {StyleProp, ViewStyle} from 'react-native';
import {DividingLine} from './DividingLine';

export const Divider = ({style}: {style?: StyleProp<ViewStyle>}) => <DividingLine style={style} />;
