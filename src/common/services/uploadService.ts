/** Files and records that the phone hands to the service. */
import {localFile} from '@/common/phone/localFile';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {post, postFile, type ErrorHandlers} from '@/foundation/http/client';
import {recordOf} from '@/foundation/http/expectations';

/** A picture on this phone. The browser's addresses have no file name, so there the type must come along. */
export type PictureFile = {path: string; fileName?: string; fileType?: string};
export type StoredPicture = {url: string};

/** A record of the native log of Wi-Fi configurations. It goes to the service as it is. */
export type WifiConfigLog = {id: number | string; [field: string]: unknown};

const pictureTypes: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  bmp: 'image/bmp',
};

/** What follows the last dot; empty for a name without one, or with one only in front. */
const extensionOf = (name: string) => /^.+\.([^.]*)$/s.exec(name)?.[1]?.toLowerCase() ?? '';

function nameOf({path, fileName}: PictureFile) {
  if (fileName && fileName.indexOf('.', 1) > 0) return fileName;
  const slash = path.lastIndexOf('/');
  return slash > 0 && slash < path.length - 1 ? path.slice(slash + 1) : `${Date.now()}.jpg`;
}

export async function uploadImage(picture: PictureFile, handlers?: ErrorHandlers) {
  const name = nameOf(picture);
  const type = picture.fileType || pictureTypes[extensionOf(name)] || 'image/jpeg';
  const form = new FormData();
  form.append('file', await localFile(picture.path, name, type));

  return postFile(`${ApiConfig.NGINX.STORE}/v2/uploadObject`, form, {
    ...handlers,
    expect: recordOf<StoredPicture>,
  });
}

export const uploadWifiConfigLog = (logs: WifiConfigLog[], handlers?: ErrorHandlers) =>
  post(`${ApiConfig.NGINX.BACKYARD}/wifi/config/add-log`, logs, handlers);
