/** Functions that several scripts of this folder use. */
import {spawn, spawnSync} from 'node:child_process';
import {existsSync, readFileSync} from 'node:fs';
import {createServer} from 'node:net';
import {dirname} from 'node:path';
import {fileURLToPath} from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** The file in which npm lists the installed packages. */
export const installedPackagesFile = `${root}/node_modules/.package-lock.json`;

/** Runs a shell command in the project's folder, and prints its output. Resolves to true if it succeeds. */
export function runCommand(command, {env} = {}) {
  return new Promise(resolve => {
    spawn(command, {cwd: root, shell: true, stdio: 'inherit', env: {...process.env, ...env}})
      .on('error', () => resolve(false))
      .on('exit', code => resolve(code === 0));
  });
}

/** Returns a port that no program uses. */
export const findFreePort = () =>
  new Promise((resolve, reject) => {
    const server = createServer();
    server.on('error', reject);
    server.listen(0, '127.0.0.1', () => {
      const {port} = server.address();
      server.close(() => resolve(port));
    });
  });

/** Whether the version of Node.js is at least the one that package.json requires. */
function isNodeNewEnough() {
  const [major, minor, patch] = process.versions.node.split('.').map(Number);
  return major * 1e6 + minor * 1e3 + patch >= 20_019_004;
}

/**
 * Whether the installed packages have the versions of the lock file. Comparing the times of both files would not be
 * reliable, because a checkout changes them.
 */
function arePackagesInstalled() {
  if (!existsSync(installedPackagesFile)) return false;
  const [wanted, installed] = [`${root}/package-lock.json`, installedPackagesFile].map(
    file => JSON.parse(readFileSync(file, 'utf8')).packages,
  );
  // Skip the entry without a path, which is the project itself. Also skip optional packages, because npm does not
  // install those for other platforms.
  return Object.entries(wanted).every(
    ([path, {version, optional, peer}]) => !path || optional || peer || installed[path]?.version === version,
  );
}

/** Installs the packages if one is missing or has another version than in the lock file. */
export async function installPackages() {
  if (!isNodeNewEnough()) {
    console.error(`Vantrelo needs Node.js 20.19.4 or later. This is ${process.versions.node}.`);
    process.exit(1);
  }
  if (arePackagesInstalled()) return;
  console.log('Installing the packages ...');
  if (!(await runCommand('npm ci --no-audit --no-fund --loglevel=error'))) {
    console.error('The packages could not be installed; see the lines above.');
    process.exit(1);
  }
}

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const APPLICATIONS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function findInstalledBrowser() {
  if (process.env.VANTRELO_BROWSER) return process.env.VANTRELO_BROWSER;
  const onPath = BROWSERS.map(name => spawnSync('which', [name], {encoding: 'utf8'}).stdout?.trim()).find(
    Boolean,
  );
  return onPath ?? APPLICATIONS.find(existsSync);
}

/** Returns the path of a browser for the journeys. Installs one if there is none. */
export async function findBrowser() {
  const found = findInstalledBrowser();
  if (found) return found;
  console.log('Installing a browser for the journeys ...');
  const isRootOnDebian = process.getuid?.() === 0 && spawnSync('which', ['apt-get']).status === 0;
  if (isRootOnDebian) await runCommand('apt-get update -qq && apt-get install -y -qq chromium');
  // With an empty path, Playwright uses the browser that it has installed itself.
  return (
    findInstalledBrowser() ??
    ((await runCommand('npx playwright install --with-deps chromium')) ? '' : undefined)
  );
}
