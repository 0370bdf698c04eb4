/** A picture with content over it. It shows its fallback while it has no source, or when that cannot be loaded. */
import {ImageBackground, type ImageBackgroundProps, type ImageSourcePropType} from 'react-native';
import {useImageSource, type PictureSource} from './useImageSource';

type SubImageBackgroundProps = Omit<ImageBackgroundProps, 'source' | 'defaultSource'> & {
  source?: PictureSource;
  /** Comes before `defaultSource`. */
  defaultUrl?: ImageSourcePropType;
  defaultSource?: ImageSourcePropType;
  /** Draws the picture in `themeColor`. */
  hasDefaultTint?: boolean;
  themeColor?: string;
};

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
  const {shown, showFallback} = useImageSource(source, defaultUrl, defaultSource);
  return (
    <ImageBackground
      {...rest}
      source={shown}
      imageStyle={[imageStyle, hasDefaultTint && {tintColor: themeColor}]}
      onError={event => {
        showFallback();
        onError?.(event);
      }}
    />
  );
}
