/**
 * Writes the projects for Android Studio and Xcode, without their images, into a temporary folder, and prints its path.
 * Tests use this instead of `npx expo prebuild`, which takes ten times as long. An argument replaces the content of
 * `deployment.json`.
 */
import {execFileSync} from 'node:child_process';
import {mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {getPrebuildConfigAsync} from '@expo/prebuild-config';
import plugins from 'expo/config-plugins.js';
import {root} from './tools.mjs';

const REQUIRED_FILES = [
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
for (const path of REQUIRED_FILES) symlinkSync(join(root, path), join(folder, path));
const [deployment] = process.argv.slice(2);
if (deployment) writeFileSync(join(folder, 'deployment.json'), deployment);

const platforms = ['android', 'ios'];
const {exp} = await getPrebuildConfigAsync(folder, {platforms});
await plugins.compileModsAsync(exp, {projectRoot: folder, platforms});
console.log(folder);
