/**
 * Runs the application in the browser against the demonstration service, and reloads it while you edit.
 * Installs missing packages first. Ctrl-C stops everything.
 */
import {spawn} from 'node:child_process';
import {connect} from 'node:net';
import {createInterface} from 'node:readline';
import {installPackages, root} from './tools.mjs';

const port = Number(process.env.VANTRELO_PORT ?? 8081);
/** The address of this machine in the network. Without it, only this machine can open the application. */
const host = process.env.VANTRELO_SERVICE_HOST;

await installPackages();
if (await isPortInUse(port)) {
  console.error(
    `Port ${port} is in use. Stop what runs there, or choose another one: VANTRELO_PORT=8082 npm start`,
  );
  process.exit(1);
}

const children = [];
let isStopping = false;

console.log('Starting the service and building the application; the first time takes a minute ...');
start('The service', ['--import', 'tsx', 'service/main.ts'], 'inherit');
const bundler = start(
  'The development server',
  ['node_modules/expo/bin/cli', 'start', '--port', String(port), '--host', host ? 'lan' : 'localhost'],
  'pipe',
);
showLogs(bundler.stdout);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(0));

if (!(await build()))
  console.error(
    '\nThe application could not be built; see the errors above. Correct them, then reload the page.',
  );
console.log(`
  Vantrelo runs at  http://${host ?? '127.0.0.1'}:${port}

  Accounts of the demonstration service, with the password Sunny-2024:
    owner@vantrelo.test       a home with its own power plants
    installer@vantrelo.test   an organisation, with every right
    group@vantrelo.test       three organisations to choose from

  Verification codes appear here. Ctrl-C stops everything.
`);

function start(name, parameters, output) {
  const child = spawn(process.execPath, parameters, {
    cwd: root,
    stdio: ['ignore', output, 'inherit'],
    // The versions in the lock file match, so Expo does not have to check them.
    env: {...process.env, EXPO_NO_DEPENDENCY_VALIDATION: '1'},
  });
  child.on('exit', () => {
    if (isStopping) return;
    console.error(`${name} has ended, so everything stops.`);
    stop(1);
  });
  children.push(child);
  return child;
}

/** Stops all child processes, and exits when they have ended. */
function stop(code) {
  if (isStopping) return;
  isStopping = true;
  const running = children.filter(({exitCode, signalCode}) => exitCode === null && signalCode === null);
  Promise.all(
    running.map(child => {
      child.kill('SIGTERM');
      return new Promise(resolve => child.on('exit', resolve));
    }),
  ).then(() => process.exit(code));
}

/**
 * Prints the output of the development server, except for its greeting. Of the messages that the application writes to
 * the console of the browser, only errors are printed.
 */
function showLogs(output) {
  const greetingEnd = 'Logs for your project will appear below.';
  let isGreeting = true;
  let isBrowserMessage = false;
  createInterface({input: output}).on('line', line => {
    // A message of the application begins with the name of its platform, and may have several lines.
    if (/^(Web|Android|iOS) /.test(line)) isBrowserMessage = /^Web +(?!ERROR)[A-Z]+ /.test(line);
    if (!isGreeting && !isBrowserMessage) console.log(line);
    if (line.includes(greetingEnd)) isGreeting = false;
  });
}

/**
 * Requests the page and its two scripts, so that they are built before the user opens the page. Returns false if a
 * script cannot be built.
 */
async function build() {
  for (const requiredPort of [port, Number(process.env.VANTRELO_PORT_CHINA ?? 4010)]) {
    while (!(await isPortInUse(requiredPort))) await new Promise(resolve => setTimeout(resolve, 200));
  }
  const address = `http://127.0.0.1:${port}`;
  const page = await (await fetch(address)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
  const first = new URL(script ?? '', address);
  const application = new URL(`/src/app/startup/Application.bundle${first.search}`, address);
  application.searchParams.set('modulesOnly', 'true');
  application.searchParams.set('runModule', 'false');
  for (const part of [first, application]) {
    const response = await fetch(part);
    await response.arrayBuffer();
    if (!response.ok) return false;
  }
  return true;
}

function isPortInUse(port) {
  return new Promise(resolve => {
    const socket = connect(port, '127.0.0.1', () => {
      socket.destroy();
      resolve(true);
    });
    socket.on('error', () => resolve(false));
  });
}
