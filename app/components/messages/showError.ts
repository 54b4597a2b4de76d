import type { ServerError } from '@/network/apiClient';
import { ShowToastMessage } from './toast';

/** Shows the server's short error text as a toast, or else its description. */
export const showError = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error || error_description || undefined);
