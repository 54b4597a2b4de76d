import { AppConfig } from '@/core/config';
import { callServer } from '@/network/restService';
import { keepFile } from '@/platform/keptFiles';
import { getAttachmentsUrl, getDocSource } from './docSource';

jest.mock('@/network/restService');
jest.mock('@/platform/keptFiles', () => ({
  tidyKept: async () => {},
  keepFile: jest.fn(async (name: string) => name),
  openKept: async (uri: string) => ({ uri }),
}));

const GATEWAY = AppConfig.api.url_announcement;

const answer = (fileType: string, fileName: string) =>
  jest.mocked(callServer).mockResolvedValueOnce({ fileType, fileName, fileContent: 'AAAA' });

test.each([
  ['counter.mp4', 'counter.mp4'],
  ['../../state/bill #2.mp4', 'bill _2.mp4'],
  ['..\\..', 'file.mp4'],
  ['counter', 'counter.mp4'],
])('the video %s is kept as %s', async (sent, name) => {
  answer('MP4', sent);
  const { uri } = await getDocSource(`${getAttachmentsUrl('Z 1')}a.mp4`);
  expect(uri).toBe(`tickets/${name}`);
  const [action] = jest.mocked(callServer).mock.lastCall ?? [];
  expect(action?.requestParams.url).toBe('/helpdesk-service/v1/user/Z%201/attachments/a.mp4');
});

test('only videos are stored on the phone', async () => {
  jest.mocked(keepFile).mockClear();
  answer('PDF', '../guide.pdf');
  const { uri } = await getDocSource(`${GATEWAY}/a`);
  expect(uri).toBe('data:application/pdf;base64,AAAA');
  expect(keepFile).not.toHaveBeenCalled();
});

test('the access token is sent only to the gateway', async () => {
  jest.mocked(callServer).mockClear();
  await expect(getDocSource(`${GATEWAY}.example/a`)).rejects.toThrow();
  expect(callServer).not.toHaveBeenCalled();
});
