import {mkdtempSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import patchWebView from '../plugins/patchWebView';

test('changes each source file of the web view once, and reports a file that it cannot change', () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantrelo-views-'));
  const client = join(folder, 'RNCWebChromeClient.java');
  writeFileSync(client, 'androidPermission = Manifest.permission.CAMERA;');
  writeFileSync(
    join(folder, 'RNCWebViewManagerImpl.kt'),
    'CookieManager.getInstance().removeAllCookies(null);',
  );

  patchWebView(folder);
  expect(readFileSync(client, 'utf8')).not.toContain('CAMERA');
  utimesSync(client, 1, 1);
  patchWebView(folder);
  expect(statSync(client).mtimeMs).toBe(1000);

  writeFileSync(client, 'another version');
  expect(() => patchWebView(folder)).toThrow(/^RNCWebChromeClient.java of the package react-native-webview/);
  rmSync(folder, {recursive: true});
});
