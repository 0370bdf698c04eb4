/** Requests for the cover image of a plant and for its photos. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {get, post, put, remove} from '@/foundation/http/client';
import {expectPage} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import type {PlantId} from '@/store/records/plantListRecord';

export type PlantPicture = {id: number | string; url: string; name?: string; description?: string};

const STATION = `${ApiConfig.NGINX.MAINTAIN}/station`;

/**
 * Requests one page, by default the first, with the highest ids first. A plant with more than
 * `size` photos needs further calls with a higher `page`.
 */
export const getPlantPictureList = ({
  plantId,
  page = 1,
  size = Constant.PLANT.PICTURE_MAX,
  direction = 'DESC',
  property = 'id',
}: {
  plantId: PlantId;
  page?: number;
  size?: number;
  direction?: 'ASC' | 'DESC';
  property?: string;
}) =>
  get(
    STATION + path`/${plantId}/images`,
    {page, size, 'order.direction': direction, 'order.property': property},
    {expect: expectPage<PlantPicture>},
  );

type NewPicture = {plantId: PlantId; name: string; description?: string; url: string};

/**
 * The plant's id travels in the body as `powerStationId`, not in the address as it does for the
 * list and the cover.
 */
export const addPlantPicture = ({plantId, name, description = '', url}: NewPicture) =>
  post(`${STATION}/image`, {powerStationId: plantId, name, description, url});

/**
 * Sends the whole photo record again. A caller that leaves out `description` sends an empty text,
 * so an existing description has to be passed along.
 */
export const modifyPlantPicture = ({
  id,
  plantId,
  name,
  description = '',
  url,
}: NewPicture & {id: number | string}) =>
  post(STATION + path`/image/${id}`, {id, powerStationId: plantId, name, description, url});

/**
 * Needs only the photo's own id, which comes from the list.
 */
export const removePlantPicture = ({pictureId}: {pictureId: number | string}) =>
  remove(STATION + path`/image/${pictureId}`, {});

export const modifyPlantCover = ({plantId, url}: {plantId: PlantId; url: string}) =>
  put(STATION + path`/cover/${plantId}`, {stationCover: url});
