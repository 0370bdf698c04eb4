/**
 * Cuts a picture to the shape that is wanted, from its middle, and makes it small enough to be sent. Where the
 * platform lets people cut it themselves, it has that shape already.
 */
type Size = {width: number; height: number};
export type Picture = Size & {path: string; mime: string};

const QUALITY = 0.9;

export async function fitPicture(uri: string, mimeType: string | undefined, wanted: Size): Promise<Picture> {
  const {ImageManipulator, SaveFormat} = await import('expo-image-manipulator');
  // Drawn once, because the sizes that cameras write into a file are those before it is turned upright.
  const original = await ImageManipulator.manipulate(uri).renderAsync();
  const area = middleOf(original, wanted);
  const cut = ImageManipulator.manipulate(original).crop(area);
  if (area.width > wanted.width) cut.resize(wanted);

  // Only this format keeps what is transparent in a logo.
  const isPng = mimeType === 'image/png';
  const fitted = await cut.renderAsync();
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

/** The largest part in the middle that has the wanted shape. */
export function middleOf(picture: Size, wanted: Size) {
  const scale = Math.min(picture.width / wanted.width, picture.height / wanted.height);
  const width = Math.max(1, Math.round(wanted.width * scale));
  const height = Math.max(1, Math.round(wanted.height * scale));
  return {
    originX: Math.floor((picture.width - width) / 2),
    originY: Math.floor((picture.height - height) / 2),
    width,
    height,
  };
}
