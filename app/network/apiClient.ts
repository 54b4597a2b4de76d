import axios, { isAxiosError } from 'axios';
import { AppConfig } from '@/core/config';
import { HTTP_401_RES, INVALID_TOKEN } from '@/core/constants/shared';
import { getAccessToken } from '@/core/session';

export interface ServiceRequest {
  method?: string;
  headers?: Record<string, string>;
  data?: unknown;
  url: string;
}

/** What the operator's servers answer with when they refuse. */
export interface ServerError {
  error?: string;
  error_code?: number | string;
  error_description?: string;
  status?: number;
  path?: string;
}

export const NETWORK_ERROR: ServerError = {
  error: 'Network Error',
  error_code: '404',
  error_description: 'Network Error',
};

const client = axios.create();

/** Sends one request; gives the answer's body, or throws what the caller may store of the failure. */
export const apiClient = async (
  { url, method, headers, data }: ServiceRequest,
  baseURL: string = AppConfig.api.url_adapter,
): Promise<unknown> => {
  const token = getAccessToken();
  try {
    const response = await client.request({
      baseURL,
      url,
      method,
      data: data ?? undefined,
      headers: { ...headers, ...(token && { Authorization: `Bearer ${token}` }) },
    });
    return response.data;
  } catch (error) {
    throw withoutRequest(error);
  }
};

/** The client's own errors carry the whole request, token and password included. */
const withoutRequest = (error: unknown) => {
  if (!isAxiosError(error)) return error;
  const { response } = error;
  if (!response) return { message: error.message, code: error.code };
  const { status, statusText, data } = response;
  if (status === HTTP_401_RES && data?.error === INVALID_TOKEN) return { status, statusText, data };
  return data || NETWORK_ERROR;
};
