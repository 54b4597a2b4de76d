import { AppConfig } from '@/core/config';
import { MODULES } from '@/core/constants';
import { JPEG, JPG, MP4, PDF, PNG } from '@/core/constants/shared';
import type { Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import type { LocalFile } from '@/platform/files';
import { keepFile, openKept, tidyKept } from '@/platform/keptFiles';

/** A file in Base64. */
type Attachment = Sent<{ fileType: string; fileContent: string; fileName: string }>;

const GATEWAY = AppConfig.api.url_announcement;
const FOLDER = 'tickets/';

const MEDIA_TYPES: Record<string, string> = {
  [PNG]: 'image/png',
  [JPG]: 'image/jpg',
  [JPEG]: 'image/jpeg',
  [PDF]: 'application/pdf',
  [MP4]: 'video/mp4',
};

const getMediaType = (type: string) => MEDIA_TYPES[type] ?? type;

const getFilePath = (type: string, base64: string) => `data:${getMediaType(type)};base64,${base64}`;

/** The name comes from outside and must not point to another folder. */
const getSafeName = (fileName: string) =>
  (fileName.split(/[/\\]/).at(-1) ?? '').replace(/[^\p{L}\p{N}. -]/gu, '_').replace(/^\.+/, '') ||
  'file';

export const getAttachmentsUrl = (ticketId: string) =>
  `${GATEWAY}/helpdesk-service/v1/user/${encodeURIComponent(ticketId)}/attachments/`;

const fetchDocDataForZeph = async (url: string) => {
  // Only the gateway may receive the employee's token.
  if (!url.startsWith(`${GATEWAY}/`)) throw new Error('No attachment of a ticket');
  // Files may be large, so there is no time limit.
  const requestParams = {
    method: 'GET',
    url: url.slice(GATEWAY.length),
    isRead: true,
    isUpload: true,
  };
  return callServer<Attachment | null>({
    type: 'FETCH_ZEPH_ATTACHMENT',
    moduleType: MODULES.ANNOUNCEMENT,
    requestParams,
  });
};

export const removeVideos = () => tidyKept(FOLDER, () => false);

/** For videos. Each one replaces the last. */
const convertBase64ToFile = async (base64: string, fileName: string) => {
  await removeVideos();
  const name = getSafeName(fileName);
  // iPhones play no file without an extension.
  const path = FOLDER + (/\.\w+$/.test(name) ? name : `${name}.mp4`);
  return keepFile(path, { base64, type: getMediaType(MP4) });
};

/** An attachment in a form that viewers can open. Videos must be files. */
export const getDocSource = async (url: string): Promise<LocalFile> => {
  const { fileType, fileContent, fileName } = (await fetchDocDataForZeph(url)) ?? {};
  if (!fileType || !fileContent) throw new Error('The attachment is empty');
  return fileType === MP4
    ? openKept(await convertBase64ToFile(fileContent, fileName ?? ''))
    : { uri: getFilePath(fileType, fileContent), release: () => {} };
};
