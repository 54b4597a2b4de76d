import { createServer, type RequestListener, type Server } from 'node:http';
import { routes } from '../features';
import { readBody } from './body';
import { controls } from './control';
import { createPages } from './page';
import { createRouter } from './router';
import { createService } from './services';

const createFront = (port: number, brand: string) => {
  const pages = createPages(port, brand);
  return async (...[request, response]: Parameters<RequestListener>) => {
    try {
      const path = request.url?.split('?')[0] ?? '/';
      const control = controls[`${request.method} ${path}`];
      if (control) {
        const answer = control((await readBody(request)) ?? {}) ?? {};
        response.writeHead(200, {
          'content-type': 'application/json; charset=utf-8',
        });
        response.end(JSON.stringify(answer));
      } else if (path.startsWith('/control/') || !['GET', 'HEAD'].includes(request.method ?? '')) {
        response.writeHead(404).end();
      } else {
        await pages(request, response);
      }
    } catch (error) {
      response.writeHead(400, { 'content-type': 'text/plain; charset=utf-8' }).end(String(error));
    }
  };
};

/** By default only this machine can connect, because the control endpoints have no protection. */
export const ADDRESS = process.env.LISTEN || '127.0.0.1';

const listen = (port: number, listener: RequestListener) =>
  new Promise<Server>((resolve, reject) => {
    const server = createServer(listener);
    server.once('error', reject);
    server.listen(port, ADDRESS, () => resolve(server));
  });

/**
 * Listens on `port` for the app and on the next three for the services. Returns a function that
 * stops the server.
 */
export const startServer = async (port: number, brand = 'Brontal') => {
  const find = createRouter(routes);
  const listeners = [
    createFront(port, brand),
    createService('auth', find),
    createService('adapter', find),
    createService('gateway', find),
  ];
  const servers: Server[] = [];
  const close = () => {
    for (const server of servers) {
      server.close();
      server.closeAllConnections();
    }
  };
  try {
    for (const [offset, listener] of listeners.entries()) {
      servers.push(await listen(port + offset, listener));
    }
  } catch (error) {
    close();
    throw error;
  }
  return close;
};
