/**
 * Writes the projects that Android Studio and Xcode build, without their pictures, into a folder of its own and prints
 * its path. Takes a second where `npx expo prebuild` takes ten, so that a test can read them. A text that is given
 * stands in for deployment.json.
 */
import {execFileSync} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {getPrebuildConfigAsync} from '@expo/prebuild-config';
import plugins from 'expo/config-plugins.js';
import {root} from './tools.mjs';

const NEEDED = [
  'app.config.ts',
  'node_modules',
  'package.json',
  'plugins',
  'react-native.config.js',
  'src/catalogue',
  'src/foundation',
];

const folder = mkdtempSync(join(tmpdir(), 'vantrelo-native-'));
execFileSync('tar', [
  'xzf',
  `${root}/node_modules/expo/template.tgz`,
  '-C',
  folder,
  '--strip-components',
  '1',
]);
for (const file of ['app.json', 'package.json']) rmSync(join(folder, file));
mkdirSync(join(folder, 'src'));
for (const path of NEEDED) symlinkSync(join(root, path), join(folder, path));
const [settings] = process.argv.slice(2);
if (settings) writeFileSync(join(folder, 'deployment.json'), settings);

const platforms = ['android', 'ios'];
const {exp} = await getPrebuildConfigAsync(folder, {platforms});
await plugins.compileModsAsync(exp, {projectRoot: folder, platforms});
console.log(folder);
