/*
 * Takes a picture from a signed-in caller, keeps its type and bytes in the `world.uploads` map
 * under a random name, and answers with an address that contains this name. The second route looks
 * the name up in the same map.
 */
import {randomUUID} from 'node:crypto';
import {ApiError} from '../apiError';
import {authenticate, createRouter, getServiceOrigin} from '../endpointHelpers';

/** Uploaded pictures. They are stored in memory, so they are lost when the service stops. */
export const uploadRoutes = createRouter();

const pictureTypes = ['image/jpeg', 'image/png', 'image/gif', 'image/bmp'];
/**
 * 2,097,152 bytes. A picture of exactly this size is still accepted.
 */
const maxBytes = 2 * 1024 * 1024;

uploadRoutes.post('/store-s/v2/uploadObject', async c => {
  authenticate(c);
  const {file} = await c.req.parseBody();
  // A missing field and a plain text field both end here, because neither is a `File`.
  if (!(file instanceof File)) throw new ApiError('PARAM_IS_NULL');
  if (!pictureTypes.includes(file.type)) throw new ApiError('INVALID_FILE_TYPE');
  if (file.size > maxBytes) throw new ApiError('INVALID_FILE_SIZE');
  const name = randomUUID();
  c.var.world.uploads.set(name, {type: file.type, bytes: new Uint8Array(await file.arrayBuffer())});
  return c.json({url: `${getServiceOrigin(c)}/uploads/${name}`});
});

uploadRoutes.get('/uploads/:name', c => {
  const upload = c.var.world.uploads.get(c.req.param('name'));
  if (!upload) return c.notFound();
  // The type is the one that the client declared on upload. `nosniff` keeps browsers from guessing
  // another one from the bytes.
  return c.body(upload.bytes, 200, {'content-type': upload.type, 'x-content-type-options': 'nosniff'});
});
