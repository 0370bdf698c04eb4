/*
 * Sets the cover of a plant and lists, adds, changes and deletes its gallery pictures. The cover
 * is a field of the station record, whereas gallery pictures live in the `images` array of their
 * plant. Changes go through `getEditablePlant`, and reading needs only a visible plant.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {
  authenticate,
  createRouter,
  getRequestedPage,
  parseJsonBody,
  type ServiceContext,
  sortRows,
} from '../endpointHelpers';
import {getVisiblePlant} from '../plantAccess';
import type {PlantPicture} from '../world/plants';

/** The cover picture and the picture gallery of a plant. */
export const plantPictureRoutes = createRouter();

/**
 * Two rights are involved: the general one to edit plants, and a second one that `getVisiblePlant`
 * receives for this plant.
 */
const getEditablePlant = (c: ServiceContext, id: string | number) => {
  authenticate(c, PermissionType.GLOBAL_PLANT_EDIT);
  return getVisiblePlant(c, id, PermissionType.OWN_PLANT_EDIT);
};

plantPictureRoutes.put('/maintain-s/station/cover/:id{\\d+}', async c => {
  const {station} = getEditablePlant(c, c.req.param('id'));
  station.stationImage = String((await parseJsonBody<{stationCover?: string}>(c)).stationCover ?? '');
  return c.json(true);
});

plantPictureRoutes.get('/maintain-s/station/:id{\\d+}/images', c => {
  const {images} = getVisiblePlant(c, c.req.param('id'));
  const page = Number(c.req.query('page')) || 1;
  return c.json({
    page,
    ...getRequestedPage(
      c,
      sortRows(c, images, ({id}) => id),
    ),
  });
});

type PictureInput = Partial<PlantPicture> & {powerStationId?: number | string};

plantPictureRoutes.post('/maintain-s/station/image', async c => {
  const {powerStationId = '', name = '', description = '', url} = await parseJsonBody<PictureInput>(c);
  const plant = getEditablePlant(c, powerStationId);
  if (!url) throw new ApiError('PARAM_ERROR');
  // Ids come from the counter of the world, and `findPicture` relies on them to find a picture
  // without knowing its plant.
  plant.images.push({id: c.var.world.nextId(), name, description, url});
  return c.json(true);
});

/** Returns the picture with the id in the path, and its plant. */
function findPicture(c: ServiceContext) {
  const id = Number(c.req.param('id'));
  // The path names only the picture, so the plant is searched first and its edit rights are
  // checked afterwards.
  const found = c.var.world.plants.find(({images}) => images.some(one => one.id === id));
  if (!found) throw new ApiError('NOT_EXIST');
  const plant = getEditablePlant(c, found.id);
  return {plant, picture: plant.images.find(one => one.id === id) as PlantPicture};
}

plantPictureRoutes.post('/maintain-s/station/image/:id{\\d+}', async c => {
  const {picture} = findPicture(c);
  // Fields missing from the body keep their current values.
  const {
    name = picture.name,
    description = picture.description,
    url = picture.url,
  } = await parseJsonBody<PictureInput>(c);
  Object.assign(picture, {name, description, url});
  return c.json(true);
});

plantPictureRoutes.delete('/maintain-s/station/image/:id{\\d+}', c => {
  const {plant, picture} = findPicture(c);
  plant.images = plant.images.filter(one => one !== picture);
  return c.json(true);
});
