import type { ServerError } from '@/network/apiClient';
import { ShowToastMessage } from './toast';

/** Shows a server's error message as a toast. */
export const showError = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error || error_description || undefined);
