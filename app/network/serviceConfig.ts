import { createUrl } from '@/core/utils/url';
import { routeTables } from './routes';
import type { Headers, Method, Request } from './routes/route';

export type { Request } from './routes/route';

type ServiceConfig = {
  url: string;
  method: Method;
  isRead: boolean;
  isUpload: boolean;
  headers?: Headers;
};

const routes = new Map(routeTables.flatMap((table) => Object.entries(table)));

/** The server call that a request's type stands for; none for a type that is not a server call. */
export const getServiceConfig = (request: Request): ServiceConfig | undefined => {
  const route = routes.get(request.type);
  if (!route) return undefined;
  const { url, method, isRead, isUpload, headers } = route;
  return {
    url: typeof url === 'function' ? url(request) : createUrl(url, request.requestVariables),
    method,
    isRead,
    isUpload,
    ...(headers && { headers: headers(request) }),
  };
};
