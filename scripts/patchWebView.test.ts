/*
 * Runs the correction on a temporary folder with two minimal source files, which contain just the
 * text that it replaces.
 */
import {mkdtempSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import patchWebView from '../plugins/patchWebView';

test('corrects each source file of the Android web view only once, and throws an error if a file has unexpected content', () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantrelo-views-'));
  const client = join(folder, 'RNCWebChromeClient.java');
  writeFileSync(client, 'androidPermission = Manifest.permission.CAMERA;');
  writeFileSync(
    join(folder, 'RNCWebViewManagerImpl.kt'),
    'CookieManager.getInstance().removeAllCookies(null);',
  );

  patchWebView(folder);
  expect(readFileSync(client, 'utf8')).not.toContain('CAMERA');
  // Sets the modification time to one second after the epoch, which is 1000 ms. If the second run
  // wrote the file again, the time would change.
  utimesSync(client, 1, 1);
  patchWebView(folder);
  expect(statSync(client).mtimeMs).toBe(1000);

  // This content is neither the expected source nor its corrected form.
  writeFileSync(client, 'another version');
  expect(() => patchWebView(folder)).toThrow(/^RNCWebChromeClient.java of the package react-native-webview/);
  rmSync(folder, {recursive: true});
});
