/** Serves a web build: `node scripts/serve.mjs 4020 dist`. */
import {existsSync} from 'node:fs';
import {createServer} from 'node:http';
import {readFile} from 'node:fs/promises';
import {extname, join, resolve} from 'node:path';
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

const index = join(folder, 'index.html');
if (!existsSync(index)) {
  console.error(`There is no web application in ${folder}. Build it first: npm run bundle`);
  process.exit(1);
}

/** Returns the file for a request. `URL` resolves `..` in the path, so that only files in the folder are accessible. */
function findFile(url) {
  const base = 'http://127.0.0.1';
  return URL.canParse(url, base) ? join(folder, new URL(url, base).pathname) : index;
}

const server = createServer(async (request, response) => {
  const file = findFile(request.url);
  const [path, body] = await readFile(file)
    .then(content => [file, content])
    .catch(async () => [index, await readFile(index).catch(() => 'The application is being built.')]);
  response
    .writeHead(200, {
      'content-type': TYPES[extname(path)] ?? 'application/octet-stream',
      // Browsers may cache these files permanently, because their names contain a hash of their content.
      'cache-control': path.includes('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache',
    })
    .end(body);
})
  .on('error', failure => {
    console.error(failure.code === 'EADDRINUSE' ? `Port ${port} is in use.` : failure.message);
    process.exit(1);
  })
  .listen(port, '127.0.0.1', () => console.log(`http://127.0.0.1:${server.address().port}`));
