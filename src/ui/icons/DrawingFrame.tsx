/** The box around the drawing of an icon. */
import {View, type ViewProps} from 'react-native';

export type DrawingFrameProps = ViewProps & {
  /** Drawings with the same key look the same. */
  drawingKey: string;
};

export const DrawingFrame = ({drawingKey: _key, ...view}: DrawingFrameProps) => <View {...view} />;
