import {Image, type ImageProps, type ImageSourcePropType} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {useImageSource, type PictureSource} from './useImageSource';

type SubImageProps = Omit<ImageProps, 'source' | 'children'> & {
  source?: PictureSource;
  /** The fallback. Without it, `defaultSource` is used, which is also shown while the image loads. */
  defaultUrl?: ImageSourcePropType;
  /** Colours the image in `themeColor`. */
  hasDefaultTint?: boolean;
  themeColor?: string;
};

/** An image with a fallback for a missing address or a failed download. */
export function SubImage({
  source,
  defaultUrl,
  hasDefaultTint = false,
  themeColor = ThemePalette.themeColor,
  style,
  onError,
  ...rest
}: SubImageProps) {
  const {imageSource, showFallback} = useImageSource(source, defaultUrl, rest.defaultSource);
  return (
    <Image
      {...rest}
      source={imageSource}
      style={[style, hasDefaultTint && {tintColor: themeColor}]}
      onError={event => {
        showFallback();
        onError?.(event);
      }}
    />
  );
}
