import type { AddedFile } from '@/components/files/addedFiles';
import type { AppAction } from '@/core/store';
import { callServer, duringSession } from '@/network/restService';
import { readKept } from '@/platform/keptFiles';

const readFile = async ({ address = '', fileType }: AddedFile) => {
  const file = await readKept(address).catch(() => undefined);
  return { extension: fileType, base64Data: file?.base64 ?? null };
};

/**
 * Sends a ticket with its files. They are read only now, because they are too large for the state.
 */
export const sendTicket = async ({ requestParams, ...action }: AppAction) => {
  const { data } = requestParams;
  const files: AddedFile[] | undefined = data.uploadAttachments;
  const uploadAttachments = files && (await duringSession(Promise.all(files.map(readFile))));
  return callServer({
    ...action,
    requestParams: {
      ...requestParams,
      data: { ...data, uploadAttachments },
      // Only tickets with files have no time limit.
      isUpload: Boolean(files?.length),
    },
  });
};
