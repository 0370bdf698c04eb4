import {useState} from 'react';
import type {ImageSourcePropType, ImageURISource} from 'react-native';
import {toHttps} from '@/foundation/text/links';

export type PictureSource = number | ImageURISource | null | undefined;

/** Returns the source of an image, or the first fallback if it has none or cannot be loaded. */
export function useImageSource(source: PictureSource, ...fallbacks: (ImageSourcePropType | undefined)[]) {
  // `source` is often a new object in each render, so only its address shows whether it has changed.
  const address = typeof source === 'number' ? source : getString(source?.uri);
  const [lastAttempt, setAttempt] = useState({address, hasFailed: false});
  if (lastAttempt.address !== address) setAttempt({address, hasFailed: false});

  const isUsable = Boolean(address) && !(lastAttempt.address === address && lastAttempt.hasFailed);
  return {
    imageSource: isUsable ? withHttps(source as ImageSourcePropType) : fallbacks.find(Boolean),
    showFallback: () => setAttempt({address, hasFailed: true}),
  };
}

/** Returns undefined for other values, because the service sometimes sends an address that is not a string. */
const getString = (uri: unknown) => (typeof uri === 'string' ? uri : undefined);

function withHttps(source: ImageSourcePropType): ImageSourcePropType {
  if (typeof source !== 'object' || !('uri' in source) || !source.uri) return source;
  return {...source, uri: toHttps(source.uri)};
}
