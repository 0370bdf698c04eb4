/** Chooses what a picture shows: its source, or the fallback when there is none or it cannot be loaded. */
import {useState} from 'react';
import type {ImageSourcePropType, ImageURISource} from 'react-native';
import {loadedSecurely} from '@/foundation/text/links';

export type PictureSource = number | ImageURISource | null | undefined;

export function useImageSource(source: PictureSource, ...fallbacks: (ImageSourcePropType | undefined)[]) {
  // Callers often write the record in place, so only its address tells whether the source has changed.
  const address = typeof source === 'number' ? source : textOf(source?.uri);
  const [attempt, setAttempt] = useState({address, hasFailed: false});
  if (attempt.address !== address) setAttempt({address, hasFailed: false});

  const isUsable = Boolean(address) && !(attempt.address === address && attempt.hasFailed);
  return {
    shown: isUsable ? secured(source as ImageSourcePropType) : fallbacks.find(Boolean),
    showFallback: () => setAttempt({address, hasFailed: true}),
  };
}

/** The service has been known to send something else. */
const textOf = (uri: unknown) => (typeof uri === 'string' ? uri : undefined);

function secured(source: ImageSourcePropType): ImageSourcePropType {
  if (typeof source !== 'object' || !('uri' in source) || !source.uri) return source;
  return {...source, uri: loadedSecurely(source.uri)};
}
