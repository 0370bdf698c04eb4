import type {ImageSourcePropType, ImageStyle, StyleProp} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {scaleSize} from '@/theme/screen';
import {SubImage} from './SubImage';

export type AvatarProps = {
  /** The address of the image. */
  picture: string | null | undefined;
  /** Shown if there is no picture. By default the icon of a user; `Constant.DEFAULT_IMAGE` has others. */
  defaultPicture?: ImageSourcePropType;
  /** The diameter, in points of the design. */
  size?: number;
  style?: StyleProp<ImageStyle>;
};

/** The round image of a user or an organisation. */
export function Avatar({
  picture,
  defaultPicture = Constant.DEFAULT_IMAGE.USER_AVATAR,
  size = 40,
  style,
}: AvatarProps) {
  const side = scaleSize(size);
  return (
    <SubImage
      source={{uri: picture ?? undefined}}
      defaultUrl={defaultPicture}
      style={[{width: side, height: side, borderRadius: side / 2}, style]}
    />
  );
}
