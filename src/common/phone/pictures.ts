/** Takes or chooses a picture, cut to a shape and small enough to be sent. */
import type {PictureFile} from '@/common/services/uploadService';
import {isiOS} from '@/theme/screen';
import {showActionSheet, type PhotoSourceOption} from './actionSheet';
import {fitPicture, type Picture} from './fitPicture';
import {checkAndRequestPermissionForGallery, checkAndRequestPermissionForTakePhoto} from './permissions';

/** The greatest size; the picture has the same shape. */
export type PictureSize = {width?: number; height?: number};

const pick =
  (from: 'launchCameraAsync' | 'launchImageLibraryAsync') =>
  async ({width = 800, height = 800}: PictureSize = {}): Promise<Picture> => {
    const picker = await import('expo-image-picker');
    const {assets} = await picker[from]({
      mediaTypes: ['images'],
      // An iPhone only cuts squares; of other shapes it would show people a part that they do not get.
      allowsEditing: !isiOS() || width === height,
      aspect: [width, height],
      shape: 'rectangle',
    });
    const chosen = assets?.[0];
    if (!chosen) throw new Error('No picture was chosen.');
    return fitPicture(chosen.uri, chosen.mimeType, {width, height});
  };

/** Both fail when the user goes back without a picture. */
export const openCamera = pick('launchCameraAsync');
export const openImagePicker = pick('launchImageLibraryAsync');

/** The whole way from the question where the picture lies to a file for an upload; undefined without one. */
export const choosePicture = (size?: PictureSize): Promise<PictureFile | undefined> =>
  new Promise(resolve => {
    showActionSheet({onItemClicked: (_index, {type}) => resolve(pictureFrom(type, size))});
  });

/** Whoever refuses the permission or goes back knows why there is no picture. */
async function pictureFrom(
  source: PhotoSourceOption['type'],
  size?: PictureSize,
): Promise<PictureFile | undefined> {
  if (source === 'cancel') return undefined;
  const [checkPermission, open] =
    source === 'album'
      ? [checkAndRequestPermissionForGallery, openImagePicker]
      : [checkAndRequestPermissionForTakePhoto, openCamera];
  if (!(await checkPermission())) return undefined;
  try {
    const {path, mime} = await open(size);
    return {path, fileName: '', fileType: mime};
  } catch {
    return undefined;
  }
}
