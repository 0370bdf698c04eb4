import {spawn} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {connect} from 'node:net';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

/** Sent as it is, where a browser would tidy the path up first. */
const ask = (port: number, path: string) =>
  new Promise<string>(resolve => {
    let answer = '';
    connect(port, '127.0.0.1')
      .on('data', piece => (answer += piece))
      .on('close', () => resolve(answer.split('\r\n\r\n')[1]!))
      .write(`GET ${path} HTTP/1.1\r\nHost: a\r\nConnection: close\r\n\r\n`);
  });

test('the web server gives out the files of its folder and no others', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantrelo-serve-'));
  mkdirSync(join(folder, 'dist'));
  for (const [file, text] of [
    ['secret.txt', 'secret'],
    ['dist/index.html', 'page'],
    ['dist/a.txt', 'file'],
  ]) {
    writeFileSync(join(folder, file!), text!);
  }
  const server = spawn('node', [join(__dirname, 'serve.mjs'), '0', join(folder, 'dist')]);
  try {
    const greeting = await new Promise(resolve => server.stdout.once('data', resolve));
    const port = Number(new URL(String(greeting)).port);
    expect(await ask(port, '/a.txt?x=/../../secret.txt')).toContain('file');
    for (const path of ['/../secret.txt', '/%2e%2e/secret.txt', 'http://a/../../../secret.txt', 'http://']) {
      expect(await ask(port, path)).toContain('page');
    }
  } finally {
    server.kill();
    rmSync(folder, {recursive: true});
  }
});
