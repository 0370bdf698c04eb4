import {randomUUID} from 'node:crypto';
import {Refusal} from '../refusal';
import {originOf, routes, signedIn} from '../routes';

/** Uploaded pictures. They are stored in memory, so they are lost when the service stops. */
export const uploadRoutes = routes();

const pictureTypes = ['image/jpeg', 'image/png', 'image/gif', 'image/bmp'];
const maxBytes = 2 * 1024 * 1024;

uploadRoutes.post('/store-s/v2/uploadObject', async c => {
  signedIn(c);
  const {file} = await c.req.parseBody();
  if (!(file instanceof File)) throw new Refusal('PARAM_IS_NULL');
  if (!pictureTypes.includes(file.type)) throw new Refusal('INVALID_FILE_TYPE');
  if (file.size > maxBytes) throw new Refusal('INVALID_FILE_SIZE');
  const name = randomUUID();
  c.var.world.uploads.set(name, {type: file.type, bytes: new Uint8Array(await file.arrayBuffer())});
  return c.json({url: `${originOf(c)}/uploads/${name}`});
});

uploadRoutes.get('/uploads/:name', c => {
  const upload = c.var.world.uploads.get(c.req.param('name'));
  if (!upload) return c.notFound();
  return c.body(upload.bytes, 200, {'content-type': upload.type, 'x-content-type-options': 'nosniff'});
});
