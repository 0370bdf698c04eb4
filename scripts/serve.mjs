/** Serves a built web application: node scripts/serve.mjs 4020 dist */
import {createServer} from 'node:http';
import {readFile} from 'node:fs/promises';
import {extname, join, normalize, resolve} from 'node:path';
import {root} from './tools.mjs';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

const folder = resolve(root, process.argv[3] ?? 'dist');
const port = Number(process.argv[2] ?? 4020);

createServer(async (request, response) => {
  const {pathname} = new URL(request.url, 'http://127.0.0.1');
  // normalize() takes out every "..", so nothing outside the folder can be asked for.
  const file = join(folder, normalize(decodeURIComponent(pathname)));
  const [path, body] = await readFile(file)
    .then(content => [file, content])
    .catch(async () => [`${folder}/index.html`, await readFile(`${folder}/index.html`)]);
  response.writeHead(200, {'content-type': TYPES[extname(path)] ?? 'application/octet-stream'}).end(body);
})
  .on('error', failure => {
    console.error(failure.code === 'EADDRINUSE' ? `Port ${port} is in use.` : failure.message);
    process.exit(1);
  })
  .listen(port, '127.0.0.1', () => console.log(`http://127.0.0.1:${port}`));
