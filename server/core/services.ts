import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { employeeBy } from '../organisation';
import { FileAnswer, Refusal, refuse, refuseWith } from './answer';
import { isUpload, readBody } from './body';
import { clock } from './clock';
import { type Rule, record, takeRule } from './control';
import type { createRouter, Fields, Service } from './router';
import { spoil } from './spoil';
import { tokens } from './tokens';

const signedIn = (authorization = '') => {
  const token = authorization.replace(/^Bearer */i, '');
  if (!token) refuseWith(401, 1065, 'Access is denied');
  const owner = tokens.ownerOf(token);
  if (!owner) refuseWith(401, 1154, 'Access token is either expired or incorrect');
  return employeeBy(owner as string);
};

const send = (response: ServerResponse, status: number, body: unknown) => {
  if (body instanceof FileAnswer) {
    response.writeHead(status, {
      'content-type': body.type,
      'content-length': body.bytes.length,
    });
    response.end(body.bytes);
  } else if (body === undefined || body === null) {
    response.writeHead(status, { 'content-length': 0 }).end();
  } else {
    response.writeHead(status, {
      'content-type': 'application/json; charset=utf-8',
    });
    response.end(JSON.stringify(body));
  }
};

/** Logs the name and size of files, not their content. */
const withoutBytes = (_key: string, value: unknown) =>
  isUpload(value) ? { ...value, bytes: undefined } : value;

/** One of the three services. Logs every request, then applies the rules and calls the route. */
export const createService =
  (service: Service, find: ReturnType<typeof createRouter>) =>
  async (request: IncomingMessage, response: ServerResponse) => {
    const { method = 'GET', url = '/', headers } = request;
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-expose-headers', 'date');
    response.setHeader('date', clock.now().toUTCString());
    if (method === 'OPTIONS') {
      response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
      response.setHeader(
        'access-control-allow-headers',
        headers['access-control-request-headers'] ?? 'authorization, pragma, content-type',
      );
      response.setHeader('access-control-max-age', 600);
      send(response, 204, null);
      return;
    }

    let rule: Rule | undefined;
    const answer = async () => {
      const body = await readBody(request).catch(() =>
        refuseWith(400, 400, 'The request body cannot be read'),
      );
      const logged = body && JSON.parse(JSON.stringify(body, withoutBytes));
      record({
        at: clock.now().toISOString(),
        service,
        method,
        url,
        headers,
        body: logged,
      });

      rule = takeRule(method, url, logged);
      if (rule?.hang) await new Promise(() => {});
      if (rule?.delay) await wait(rule.delay);
      if (rule?.text !== undefined) {
        const page = new FileAnswer(Buffer.from(rule.text), 'text/html; charset=utf-8');
        return { status: rule.status ?? 200, body: page };
      }
      if (rule && (rule.status !== undefined || rule.body !== undefined)) {
        return { status: rule.status ?? 200, body: rule.body };
      }

      const [path, search] = url.split('?');
      const found = find(service, method, path);
      if (!found) {
        return refuse(404, {
          error: 'Not Found',
          error_code: 404,
          error_description: `The ${service} service has no ${method} ${path}`,
        });
      }
      const { route, params } = found;
      return {
        status: 200,
        body: await route.handler({
          params,
          query: Object.fromEntries(new URLSearchParams(search)),
          body: body ?? {},
          headers: headers as Record<string, string>,
          employee: route.open ? (undefined as never) : signedIn(headers.authorization),
          now: clock.now(),
        }),
      };
    };

    const reply = (status: number, body: unknown) => {
      if (rule?.lose === 'cut') {
        // The answer must begin: browsers repeat a request by themselves if they have received
        // nothing.
        response.writeHead(status, { 'content-length': 1000 });
        response.write(' ', () => request.socket.destroy());
      }
      if (rule?.lose) return;
      const spoiling = body instanceof FileAnswer ? undefined : rule?.spoil;
      send(response, status, spoiling && body ? spoil(body, spoiling, url.split('?')[0]) : body);
    };

    try {
      const { status, body } = await answer();
      reply(status, body);
    } catch (error) {
      if (error instanceof Refusal) {
        reply(error.status, error.record);
      } else {
        console.error(`${method} ${url} failed`, error);
        const text = 'The stand-in server failed';
        const failure: Fields = {
          error: text,
          error_code: 500,
          error_description: String(error),
        };
        send(response, 500, failure);
      }
    }
  };
