import type {StyleProp, ViewStyle} from 'react-native';
import {DividingLine} from './DividingLine';

/** A thin line below a row. Horizontal margins in `style` indent it. */
export const Divider = ({style}: {style?: StyleProp<ViewStyle>}) => <DividingLine style={style} />;
