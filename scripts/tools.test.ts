/*
 * Runs `installPackages` from `tools.mjs` in a child process, inside a throwaway project folder,
 * and checks whether it calls `npm ci`. Each case writes a lock file and, unless nothing is
 * installed, a record of the installed packages under `node_modules`. A stub `npm` prints its
 * first argument, so the output of the process reveals the decision.
 */
import {execFileSync} from 'node:child_process';
import {copyFileSync, mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';

type Packages = Record<string, {version: string; optional?: boolean; peer?: boolean}>;

/** The folder of a test project. Its `npm` command installs nothing, but prints its first argument. */
let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vantrelo-tools-'));
  mkdirSync(join(folder, 'scripts'));
  mkdirSync(join(folder, 'node_modules'));
  copyFileSync(join(__dirname, 'tools.mjs'), join(folder, 'scripts/tools.mjs'));
  writeFileSync(join(folder, 'npm'), '#!/bin/sh\necho npm "$1"\n', {mode: 0o755});
});
afterEach(() => rmSync(folder, {recursive: true}));

const writeLock = (file: string, packages: Packages) =>
  writeFileSync(join(folder, file), JSON.stringify({packages}));

/**
 * The cases below never list the optional and the peer package as installed, yet the first one
 * expects no installation. Their absence alone must therefore not cause one.
 */
const lockedPackages: Packages = {
  '': {version: '1.0.0'},
  'node_modules/a': {version: '2.0.0'},
  'node_modules/a/node_modules/b': {version: '3.0.0'},
  'node_modules/for-another-platform': {version: '1.0.0', optional: true},
  'node_modules/peer': {version: '1.0.0', peer: true},
};
const a = {'node_modules/a': {version: '2.0.0'}};
const b = {'node_modules/a/node_modules/b': {version: '3.0.0'}};

test.each<[string, Packages | undefined, boolean]>([
  [
    'keeps the packages if they have the versions of the lock file, even if that file is newer',
    {...a, ...b},
    false,
  ],
  [
    'reinstalls the packages if one has another version',
    {...a, ...b, 'node_modules/a': {version: '1.9.0'}},
    true,
  ],
  ['reinstalls the packages if one is missing', a, true],
  ['installs the packages if there are none', undefined, true],
])('`installPackages` %s', (_, installed, isInstalling) => {
  writeLock('package-lock.json', lockedPackages);
  if (installed) {
    writeLock('node_modules/.package-lock.json', installed);
    // Dates the record to 1970, so it is older than the lock file. A decision based on file times
    // would fail the first case.
    utimesSync(join(folder, 'node_modules/.package-lock.json'), 0, 0);
  }
  const command = "import('./scripts/tools.mjs').then(({installPackages}) => installPackages())";
  // `PATH` holds only the test folder, so the stub is the `npm` that gets found. Node itself
  // starts from its full path.
  const output = execFileSync(process.execPath, ['--eval', command], {
    cwd: folder,
    encoding: 'utf8',
    env: {...process.env, PATH: folder},
  });
  expect(output.includes('npm ci')).toBe(isInstalling);
});
