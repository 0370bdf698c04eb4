/**
 * Runs the application in the browser against the stand-in service, and reloads it while you edit. Installs
 * what is missing first. Ctrl-C stops everything.
 */
import {spawn} from 'node:child_process';
import {connect} from 'node:net';
import {installPackages, root} from './tools.mjs';

const port = Number(process.env.VANTRELO_PORT ?? 8081);
const address = `http://127.0.0.1:${port}`;

await installPackages();
if (await answers(port)) {
  console.error(
    `Port ${port} is in use. Stop what runs there, or choose another one: VANTRELO_PORT=8082 npm start`,
  );
  process.exit(1);
}

const children = [];
let isStopping = false;

console.log('Starting the service and building the application; the first time takes a minute ...');
start('The service', ['--import', 'tsx', 'service/main.ts'], 'inherit');
const host = process.env.VANTRELO_SERVICE_HOST ? 'lan' : 'localhost';
const bundler = start(
  'The development server',
  ['node_modules/expo/bin/cli', 'start', '--port', String(port), '--host', host],
  'pipe',
);
showLogs(bundler);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(0));

if (!(await build()))
  console.error('\nThe application does not build; see above. Mend it, then reload the page.');
console.log(`
  Vantrelo runs at  ${address}

  Sign in by e-mail with the password Sunny-2024:
    owner@vantrelo.test       a home with its own power plants
    installer@vantrelo.test   an organisation, with every right
    group@vantrelo.test       three organisations to choose from

  Verification codes appear here. Ctrl-C stops everything.
`);

function start(name, parameters, output) {
  const child = spawn(process.execPath, parameters, {cwd: root, stdio: ['ignore', output, output]});
  child.on('exit', () => {
    if (isStopping) return;
    console.error(`${name} has ended, so everything stops.`);
    stop(1);
  });
  children.push(child);
  return child;
}

/** Ends when all children have ended. */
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

/** Passes on what the development server says, but for its greeting, unless it ends while it greets. */
function showLogs({stdout, stderr}) {
  const greetingEnd = 'Logs for your project will appear below.';
  let greeting = '';
  const show = data => {
    if (greeting === undefined) return void process.stdout.write(data);
    greeting += data;
    const end = greeting.indexOf(greetingEnd);
    if (end < 0) return;
    process.stdout.write(greeting.slice(end + greetingEnd.length).trimStart());
    greeting = undefined;
  };
  for (const stream of [stdout, stderr]) stream.setEncoding('utf8').on('data', show);
  bundler.on('exit', () => {
    if (greeting && !isStopping) process.stderr.write(greeting);
  });
}

/** Asks for the page and its script, so that the first visitor does not wait for them. True when all is well. */
async function build() {
  for (const awaited of [port, Number(process.env.VANTRELO_PORT_CHINA ?? 4010)]) {
    while (!(await answers(awaited))) await new Promise(resolve => setTimeout(resolve, 200));
  }
  const page = await (await fetch(address)).text();
  const script = /<script src="([^"]+)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
  const answer = await fetch(new URL(script ?? '', address));
  await answer.arrayBuffer();
  return answer.ok;
}

function answers(port) {
  return new Promise(resolve => {
    const socket = connect(port, '127.0.0.1', () => {
      socket.destroy();
      resolve(true);
    });
    socket.on('error', () => resolve(false));
  });
}
