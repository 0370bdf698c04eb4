/** Lets the user take or select a picture, and reduces its size for an upload. */
import type {PictureFile} from '@/common/services/uploadService';
import {isiOS} from '@/theme/screen';
import {type PhotoSourceOption, showActionSheet} from './actionSheet';
import {cropPicture, type Picture} from './cropPicture';
import {checkAndRequestPermissionForGallery, checkAndRequestPermissionForTakePhoto} from './permissions';

/** The maximum width and height of a picture, in pixels. They also determine its aspect ratio. */
export type PictureSize = {width?: number; height?: number};

const createPicker =
  (from: 'launchCameraAsync' | 'launchImageLibraryAsync') =>
  async ({width = 800, height = 800}: PictureSize = {}): Promise<Picture> => {
    const picker = await import('expo-image-picker');
    const {assets} = await picker[from]({
      mediaTypes: ['images'],
      // The editor of an iPhone crops only squares. For other shapes, the user would select a wrong area.
      allowsEditing: !isiOS() || width === height,
      aspect: [width, height],
      shape: 'rectangle',
    });
    const selected = assets?.[0];
    if (!selected) throw new Error('The user has not selected a picture.');
    return cropPicture(selected.uri, selected.mimeType, {width, height});
  };

/** `openCamera` and `openImagePicker` reject if the user cancels. */
export const openCamera = createPicker('launchCameraAsync');
export const openImagePicker = createPicker('launchImageLibraryAsync');

/** Lets the user take a picture, or select one from the photo library. Returns undefined if the user does neither. */
export const choosePicture = (size?: PictureSize): Promise<PictureFile | undefined> =>
  new Promise(resolve => {
    showActionSheet({onItemClicked: (_index, {type}) => resolve(getPictureFrom(type, size))});
  });

/** Returns undefined, without a message, if the user refuses the permission or cancels. */
async function getPictureFrom(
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
