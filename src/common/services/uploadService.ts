/** Uploads images and log records. */
import {createFilePart} from '@/common/phone/createFilePart';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, post, postFile} from '@/foundation/http/client';
import {expectRecord} from '@/foundation/http/expectations';

/** An image on the phone. In browsers, `path` is a URL without an extension, so `fileType` is required. */
export type PictureFile = {path: string; fileName?: string; fileType?: string};
export type StoredPicture = {url: string};

/** A record from the native log of Wi-Fi configurations. It is sent unchanged. */
export type WifiConfigLog = {id: number | string; [field: string]: unknown};

const pictureTypes: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  bmp: 'image/bmp',
};

/** Returns the extension in lower case, or an empty text for a name such as `photo` or `.photo`. */
const getExtension = (name: string) => /^.+\.([^.]*)$/s.exec(name)?.[1]?.toLowerCase() ?? '';

function getFileName({path, fileName}: PictureFile) {
  if (fileName && fileName.indexOf('.', 1) > 0) return fileName;
  const slash = path.lastIndexOf('/');
  return slash > 0 && slash < path.length - 1 ? path.slice(slash + 1) : `${Date.now()}.jpg`;
}

export async function uploadImage(picture: PictureFile, handlers?: ErrorHandlers) {
  const name = getFileName(picture);
  const type = picture.fileType || pictureTypes[getExtension(name)] || 'image/jpeg';
  const form = new FormData();
  form.append('file', await createFilePart(picture.path, name, type));

  return postFile(`${ApiConfig.NGINX.STORE}/v2/uploadObject`, form, {
    ...handlers,
    expect: expectRecord<StoredPicture>,
  });
}

export const uploadWifiConfigLog = (logs: WifiConfigLog[], handlers?: ErrorHandlers) =>
  post(`${ApiConfig.NGINX.BACKYARD}/wifi/config/add-log`, logs, handlers);
