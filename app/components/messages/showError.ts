import type { ServerError } from '@/network/apiClient';
import { ShowToastMessage } from './toast';

/** What a server says of something that it refuses, in short. */
export const showError = ({ error, error_description }: ServerError) =>
  ShowToastMessage(error || error_description || undefined);
