/** The round picture of a person or an organisation. */
import type {ImageSourcePropType, ImageStyle, StyleProp} from 'react-native';
import {Constant} from '@/foundation/config/constant';
import {scaleSize} from '@/theme/screen';
import {SubImage} from './SubImage';

export type AvatarProps = {
  /** The address of the picture. */
  picture: string | null | undefined;
  /** Shown while there is none: a person, unless `Constant.DEFAULT_IMAGE` gives another. */
  defaultPicture?: ImageSourcePropType;
  /** On the design. */
  size?: number;
  style?: StyleProp<ImageStyle>;
};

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
