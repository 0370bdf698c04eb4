type Size = {width: number; height: number};
export type Picture = Size & {path: string; mime: string};

const QUALITY = 0.9;

/** Crops a picture around its centre to the aspect ratio of `targetSize`, and reduces larger pictures to that size. */
export async function cropPicture(
  uri: string,
  mimeType: string | undefined,
  targetSize: Size,
): Promise<Picture> {
  const {ImageManipulator, SaveFormat} = await import('expo-image-manipulator');
  // Rendered first to get the real size: a photo may be stored sideways, with its width and height swapped.
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const area = getCenterCrop(original, targetSize);
  const cropped = ImageManipulator.manipulate(original).crop(area);
  if (area.width > targetSize.width) cropped.resize(targetSize);

  // JPEG would lose the transparent background of a logo.
  const isPng = mimeType === 'image/png';
  const fitted = await cropped.renderAsync();
  const saved = await fitted.saveAsync({
    compress: QUALITY,
    format: isPng ? SaveFormat.PNG : SaveFormat.JPEG,
  });
  return {
    path: saved.uri,
    mime: isPng ? 'image/png' : 'image/jpeg',
    width: saved.width,
    height: saved.height,
  };
}

/** Returns the largest area with the aspect ratio of `targetSize` in the centre of the picture. */
export function getCenterCrop(picture: Size, targetSize: Size) {
  const scale = Math.min(picture.width / targetSize.width, picture.height / targetSize.height);
  const width = Math.max(1, Math.round(targetSize.width * scale));
  const height = Math.max(1, Math.round(targetSize.height * scale));
  return {
    originX: Math.floor((picture.width - width) / 2),
    originY: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}
