/*
 * Starts the real server as a child process on a temporary folder and sends it raw requests, with
 * a secret file next to the served folder.
 */
import {spawn} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {connect} from 'node:net';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

/** Sends a request with exactly this path. `fetch` would remove `..` from it. */
const request = (port: number, path: string) =>
  new Promise<string>(resolve => {
    let response = '';
    // The request asks the server to close the connection, so `close` marks the end of the
    // response. The body follows the first empty line.
    connect(port, '127.0.0.1')
      .on('data', piece => (response += piece))
      .on('close', () => resolve(response.split('\r\n\r\n')[1]!))
      .write(`GET ${path} HTTP/1.1\r\nHost: a\r\nConnection: close\r\n\r\n`);
  });

test('the web server returns the files of its folder, but none outside it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantrelo-serve-'));
  mkdirSync(join(folder, 'dist'));
  for (const [file, text] of [
    ['secret.txt', 'secret'],
    ['dist/index.html', 'page'],
    ['dist/a.txt', 'file'],
  ]) {
    writeFileSync(join(folder, file!), text!);
  }
  // Port 0 lets the system choose a free port, which the test reads from the address that the
  // server prints.
  const server = spawn('node', [join(__dirname, 'serve.mjs'), '0', join(folder, 'dist')]);
  try {
    const greeting = await new Promise(resolve => server.stdout.once('data', resolve));
    const port = Number(new URL(String(greeting)).port);
    expect(await request(port, '/a.txt?x=/../../secret.txt')).toContain('file');
    // The first three paths resolve to `/secret.txt` inside `dist`, where no such file exists. The
    // last is no valid URL. Both cases lead to the index page.
    for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', 'http://a/../../../secret.txt', 'http://']) {
      expect(await request(port, path)).toContain('page');
    }
  } finally {
    server.kill();
    rmSync(folder, {recursive: true});
  }
});
