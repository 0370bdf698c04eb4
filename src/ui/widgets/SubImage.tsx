/** A picture that shows its fallback while it has no source, or when that cannot be loaded. */
import {Image, type ImageProps, type ImageSourcePropType} from 'react-native';
import {ThemePalette} from '@/theme/palette';
import {useImageSource, type PictureSource} from './useImageSource';

type SubImageProps = Omit<ImageProps, 'source' | 'children'> & {
  source?: PictureSource;
  /** Comes before `defaultSource`, which also shows while the picture loads. */
  defaultUrl?: ImageSourcePropType;
  /** Draws the picture in `themeColor`. */
  hasDefaultTint?: boolean;
  themeColor?: string;
};

export function SubImage({
  source,
  defaultUrl,
  hasDefaultTint = false,
  themeColor = ThemePalette.themeColor,
  style,
  onError,
  ...rest
}: SubImageProps) {
  const {shown, showFallback} = useImageSource(source, defaultUrl, rest.defaultSource);
  return (
    <Image
      {...rest}
      source={shown}
      style={[style, hasDefaultTint && {tintColor: themeColor}]}
      onError={event => {
        showFallback();
        onError?.(event);
      }}
    />
  );
}
