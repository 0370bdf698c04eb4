/** Effect handlers for the photos of a plant and its cover image. New images are uploaded first. */
import type {ResultCallback} from '@/common/effects/results';
import {uploadImage, type PictureFile} from '@/common/services/uploadService';
import {
  addPlantPicture,
  getPlantPictureList,
  modifyPlantCover,
  modifyPlantPicture,
  removePlantPicture,
} from '@/domain/plants/plantService';
import {RefreshStateType} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
import {requestData, updateOpenPlant} from '@/plant/effects/openPlantHelpers';
import type {Action} from '@/store/action';
import {
  REQUEST_ADD_PLANT_PHOTO,
  REQUEST_EDIT_PLANT_COVER,
  REQUEST_EDIT_PLANT_PHOTO,
  REQUEST_PLANT_PHOTO_LIST,
  REQUEST_REMOVE_PLANT_PHOTO,
} from '@/store/actionTypes';
import {inParallel} from '@/store/effects/bindings';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call} from '@/store/effects/saga';
import {withPageStatus, type PageStatusPayload} from '@/store/effects/pageStatus';
import type {PlantId} from '@/store/records/plantListRecord';

type PictureId = number | string;
type Photo = PictureFile & {plantId: PlantId; name: string; description?: string};
type PhotoList = PageStatusPayload & Parameters<typeof getPlantPictureList>[0];

export function* requestPlantPhotoList({payload}: Action<PhotoList>) {
  const {refreshStatusReducerPath: page, ...params} = payload;
  yield* withPageStatus({event: REQUEST_PLANT_PHOTO_LIST, page}, function* () {
    const plantPhotoList = yield* requestData(() => getPlantPictureList(params));
    if (plantPhotoList) yield* updateOpenPlant(params.plantId, {plantPhotoList});
    return plantPhotoList;
  });
}

/** Creates a handler that sends a request, and emits `event` with its result. */
const createChangeHandler = <Request extends object>(
  event: string,
  sendRequest: (request: Request) => Promise<RequestResult>,
) =>
  function* ({payload}: {type: string; payload: Request & PageStatusPayload}) {
    const page = payload.refreshStatusReducerPath;
    yield* withPageStatus({event, page, status: RefreshStateType.Loading}, () => call(sendRequest, payload));
  };

/** Uploads an image and passes its URL to `save`. If the upload fails, returns the result of the upload. */
async function uploadAndSave(picture: PictureFile, save: (url: string) => Promise<RequestResult>) {
  const {path, fileName, fileType} = picture;
  const uploaded = await uploadImage({path, fileName, fileType});
  return uploaded.status && uploaded.data.url ? save(uploaded.data.url) : uploaded;
}

/**
 * Returns whether an image is already uploaded. The URL of a local file can also contain a web address, such as
 * `blob:http://…`, so only its start is checked.
 */
const isStored = ({path}: PictureFile) => /^https?:\/\//.test(path);

export const requestAddPlantPhoto = createChangeHandler(REQUEST_ADD_PLANT_PHOTO, (photo: Photo) => {
  const {plantId, name, description} = photo;
  return uploadAndSave(photo, url => addPlantPicture({plantId, name, description, url}));
});

export const requestEditPlantPhoto = createChangeHandler(
  REQUEST_EDIT_PLANT_PHOTO,
  (photo: Photo & {id: PictureId}) => {
    const {id, plantId, name, description, path} = photo;
    const save = (url: string) => modifyPlantPicture({id, plantId, name, description, url});
    return isStored(photo) ? save(path) : uploadAndSave(photo, save);
  },
);

export const requestRemovePlantPhoto = createChangeHandler(
  REQUEST_REMOVE_PLANT_PHOTO,
  ({pictureId}: {pictureId: PictureId}) => removePlantPicture({pictureId}),
);

export function* requestEditPlantCover({
  payload,
}: Action<PictureFile & {plantId: PlantId; goNextCallback?: ResultCallback}>) {
  const {plantId, goNextCallback} = payload;
  let picture: string | undefined;
  const {status = false} = yield* withLoadingOverlay(true, () =>
    call(() =>
      uploadAndSave(payload, url => {
        picture = url;
        return modifyPlantCover({plantId, url});
      }),
    ),
  );
  goNextCallback?.(status, picture && {url: picture});
}

export const plantPictureEffects = {
  [REQUEST_PLANT_PHOTO_LIST]: requestPlantPhotoList,
  // Runs in parallel, so that a new upload does not cancel the previous one.
  [REQUEST_ADD_PLANT_PHOTO]: inParallel(requestAddPlantPhoto),
  [REQUEST_EDIT_PLANT_PHOTO]: requestEditPlantPhoto,
  [REQUEST_REMOVE_PLANT_PHOTO]: requestRemovePlantPhoto,
  [REQUEST_EDIT_PLANT_COVER]: requestEditPlantCover,
};
