import { ShowToastMessage } from '@/components/messages/toast';
import type { ServerError } from '@/network/apiClient';

/** What a server says of a task that it refuses. */
export const showError = ({ error }: ServerError) => ShowToastMessage(error);
