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

/** Lets pages of other addresses call the services. */
const allowPages = ({ method, headers }: IncomingMessage, response: ServerResponse) => {
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-expose-headers', 'date');
  if (method !== 'OPTIONS') return;
  response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
  response.setHeader(
    'access-control-allow-headers',
    headers['access-control-request-headers'] ?? 'authorization, pragma, content-type',
  );
  response.setHeader('access-control-max-age', 600);
};

type Answer = { status: number; body: unknown };

/** The answer of a test's rule, if it replaces the usual one. The request isn't processed then. */
const answerByRule = async (rule: Rule): Promise<Answer | undefined> => {
  const { hang, delay, text, body, status = 200 } = rule;
  if (hang) await new Promise(() => {});
  if (delay) await wait(delay);
  if (text !== undefined) {
    return { status, body: new FileAnswer(Buffer.from(text), 'text/html; charset=utf-8') };
  }
  return rule.status !== undefined || body !== undefined ? { status, body } : undefined;
};

/** One of the three services. Logs every request, then applies the rules and calls the route. */
export const createService = (service: Service, find: ReturnType<typeof createRouter>) => {
  const callRoute = ({ method = 'GET', url = '/', headers }: IncomingMessage, body?: Fields) => {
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
    return route.handler({
      params,
      query: Object.fromEntries(new URLSearchParams(search)),
      body: body ?? {},
      headers: headers as Record<string, string>,
      employee: route.open ? (undefined as never) : signedIn(headers.authorization),
      now: clock.now(),
    });
  };

  return async (request: IncomingMessage, response: ServerResponse) => {
    const { method = 'GET', url = '/', headers } = request;
    allowPages(request, response);
    response.setHeader('date', clock.now().toUTCString());
    if (method === 'OPTIONS') return send(response, 204, null);

    let rule: Rule | undefined;
    const answer = async (): Promise<Answer> => {
      const body = await readBody(request).catch(() =>
        refuseWith(400, 400, 'The request body cannot be read'),
      );
      const logged = body && JSON.parse(JSON.stringify(body, withoutBytes));
      record({ at: clock.now().toISOString(), service, method, url, headers, body: logged });
      rule = takeRule(method, url, logged);
      const given = rule && (await answerByRule(rule));
      return given ?? { status: 200, body: await callRoute(request, body) };
    };

    const reply = ({ status, body }: Answer) => {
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
      reply(await answer());
    } catch (error) {
      if (error instanceof Refusal) return reply({ status: error.status, body: error.record });
      console.error(`${method} ${url} failed`, error);
      send(response, 500, {
        error: 'The stand-in server failed',
        error_code: 500,
        error_description: String(error),
      });
    }
  };
};
