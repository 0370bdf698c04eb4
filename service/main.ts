/** Starts the stand-in of the monitoring service: one port for each data centre. */
import {serve} from '@hono/node-server';
import {createService} from './app';
import {Installation} from './installation';

/** Other machines reach the service only when the application is told to look for it elsewhere. */
const hostname = process.env.VANTRELO_SERVICE_HOST ? '0.0.0.0' : '127.0.0.1';
const ports = {
  CHINA: Number(process.env.VANTRELO_PORT_CHINA ?? 4010),
  FOREIGN_1: Number(process.env.VANTRELO_PORT_INTERNATIONAL ?? 4011),
} as const;

const installation = new Installation();

for (const dataCentre of ['CHINA', 'FOREIGN_1'] as const) {
  const port = ports[dataCentre];
  const server = serve({fetch: createService(installation, dataCentre).fetch, hostname, port}, () =>
    console.log(`${dataCentre} data centre: http://${hostname}:${port}`),
  );
  server.on('error', (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is in use. Stop what runs there, or set VANTRELO_PORT_CHINA and VANTRELO_PORT_INTERNATIONAL.`
        : `The service cannot listen on ${hostname}:${port}: ${error.message}`,
    );
    process.exit(1);
  });
}
