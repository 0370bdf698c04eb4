/** Starts the demonstration service on two ports, one for each data centre. */
import {serve} from '@hono/node-server';
import {createService} from './app';
import {Installation} from './installation';

/**
 * The hostname or IP address under which other machines, such as a phone, reach the service. Without it, the
 * service accepts only local connections.
 */
const host = process.env.VANTRELO_SERVICE_HOST;
/** Number of plants of Feld Solar, the large installer of the demonstration, to test long lists. */
const plants = Number(process.env.VANTRELO_PLANTS);
const installation = new Installation(plants > 0 ? {plants} : undefined);

const dataCentres = [
  {key: 'CHINA', name: 'Chinese mainland', port: process.env.VANTRELO_PORT_CHINA ?? 4010},
  {key: 'FOREIGN_1', name: 'International', port: process.env.VANTRELO_PORT_INTERNATIONAL ?? 4011},
] as const;

for (const {key, name, port} of dataCentres) {
  const {fetch} = createService(installation, key);
  const server = serve({fetch, hostname: host ? '0.0.0.0' : '127.0.0.1', port: Number(port)}, () =>
    console.log(`Demonstration service, ${name}: http://${host ?? '127.0.0.1'}:${port}`),
  );
  server.on('error', (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `Port ${port} is in use. Stop the program that uses it, or set VANTRELO_PORT_CHINA and VANTRELO_PORT_INTERNATIONAL to other ports.`
        : `The service cannot listen on port ${port}: ${error.message}`,
    );
    process.exit(1);
  });
}
