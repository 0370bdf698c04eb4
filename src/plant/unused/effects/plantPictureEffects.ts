/** The pictures that people keep of a plant, and the one on its cover. New ones are uploaded first. */
import type {GoNext} from '@/common/effects/answer';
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
import {askForPlant, updatePlant} from '@/plant/effects/openPlant';
import type {Action} from '@/store/action';
import {
  REQUEST_ADD_PLANT_PHOTO,
  REQUEST_EDIT_PLANT_COVER,
  REQUEST_EDIT_PLANT_PHOTO,
  REQUEST_PLANT_PHOTO_LIST,
  REQUEST_REMOVE_PLANT_PHOTO,
} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';
import {withPageStatus, type ForPage} from '@/store/effects/pageStatus';
import type {PlantId} from '@/store/records/plantListRecord';

type PictureId = number | string;
type Photo = PictureFile & {plantId: PlantId; name: string; description?: string};
type PhotoList = ForPage & Parameters<typeof getPlantPictureList>[0];

export function* requestPlantPhotoList({payload}: Action<PhotoList>) {
  const {refreshStatusReducerPath: page, ...question} = payload;
  yield* withPageStatus({event: REQUEST_PLANT_PHOTO_LIST, page}, function* () {
    const plantPhotoList = yield* askForPlant(() => getPlantPictureList(question));
    if (plantPhotoList) yield* updatePlant(question.plantId, {plantPhotoList});
    return plantPhotoList;
  });
}

/** Pages hear of the outcome by the event. */
const change = <Request extends object>(event: string, ask: (request: Request) => Promise<RequestResult>) =>
  function* ({payload}: {type: string; payload: Request & ForPage}) {
    const page = payload.refreshStatusReducerPath;
    yield* withPageStatus({event, page, status: RefreshStateType.Loading}, () => call(ask, payload));
  };

/** Hands on the address that the picture has got. A failed upload is the outcome. */
async function withUpload(picture: PictureFile, keep: (url: string) => Promise<RequestResult>) {
  const {path, fileName, fileType} = picture;
  const uploaded = await uploadImage({path, fileName, fileType});
  return uploaded.status && uploaded.data.url ? keep(uploaded.data.url) : uploaded;
}

/** A picture from this phone has another kind of address, which may have a web address in it. */
const isStored = ({path}: PictureFile) => /^https?:\/\//.test(path);

export const requestAddPlantPhoto = change(REQUEST_ADD_PLANT_PHOTO, (photo: Photo) => {
  const {plantId, name, description} = photo;
  return withUpload(photo, url => addPlantPicture({plantId, name, description, url}));
});

export const requestEditPlantPhoto = change(REQUEST_EDIT_PLANT_PHOTO, (photo: Photo & {id: PictureId}) => {
  const {id, plantId, name, description, path} = photo;
  const keep = (url: string) => modifyPlantPicture({id, plantId, name, description, url});
  return isStored(photo) ? keep(path) : withUpload(photo, keep);
});

export const requestRemovePlantPhoto = change(
  REQUEST_REMOVE_PLANT_PHOTO,
  ({pictureId}: {pictureId: PictureId}) => removePlantPicture({pictureId}),
);

export function* requestEditPlantCover({
  payload,
}: Action<PictureFile & {plantId: PlantId; goNextCallback?: GoNext}>) {
  const {plantId, goNextCallback} = payload;
  let picture: string | undefined;
  const {status = false} = yield* withLoading(true, () =>
    call(() =>
      withUpload(payload, url => {
        picture = url;
        return modifyPlantCover({plantId, url});
      }),
    ),
  );
  goNextCallback?.(status, picture && {url: picture});
}

export const plantPictureEffects = {
  [REQUEST_PLANT_PHOTO_LIST]: requestPlantPhotoList,
  // One picture must not end the upload of another.
  [REQUEST_ADD_PLANT_PHOTO]: every(requestAddPlantPhoto),
  [REQUEST_EDIT_PLANT_PHOTO]: requestEditPlantPhoto,
  [REQUEST_REMOVE_PLANT_PHOTO]: requestRemovePlantPhoto,
  [REQUEST_EDIT_PLANT_COVER]: requestEditPlantCover,
};
