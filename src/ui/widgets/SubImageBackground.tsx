import {ImageBackground, type ImageBackgroundProps, type ImageSourcePropType} from 'react-native';
import {useImageSource, type PictureSource} from './useImageSource';

type SubImageBackgroundProps = Omit<ImageBackgroundProps, 'source' | 'defaultSource'> & {
  source?: PictureSource;
  /** The fallback. Without it, `defaultSource` is used. */
  defaultUrl?: ImageSourcePropType;
  defaultSource?: ImageSourcePropType;
  /** Colours the image in `themeColor`. */
  hasDefaultTint?: boolean;
  themeColor?: string;
};

/** An image behind other content, with a fallback for a missing address or a failed download. */
export function SubImageBackground({
  source,
  defaultUrl,
  defaultSource,
  hasDefaultTint = false,
  themeColor,
  imageStyle,
  onError,
  ...rest
}: SubImageBackgroundProps) {
  const {imageSource, showFallback} = useImageSource(source, defaultUrl, defaultSource);
  return (
    <ImageBackground
      {...rest}
      source={imageSource}
      imageStyle={[imageStyle, hasDefaultTint && {tintColor: themeColor}]}
      onError={event => {
        showFallback();
        onError?.(event);
      }}
    />
  );
}
