import { phone } from '../phone';

type Files = typeof import('expo-file-system');
type File = InstanceType<Files['File']>;

const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  png: 'image/png',
  pdf: 'application/pdf',
  mp4: 'video/mp4',
};

/** The package's own mock, with downloads and file types added. */
const load = () => {
  const files = jest.requireActual<Files>('expo-file-system');
  Object.defineProperty(files.File.prototype, 'type', {
    get(this: File) {
      return TYPES[this.extension.slice(1)] ?? '';
    },
  });
  files.File.downloadFileAsync = async (url, target, { headers } = {}) => {
    const answer = await fetch(url, { headers });
    if (!answer.ok) throw new Error(`Response status is ${answer.status}`);
    const file = target as File;
    file.write(new Uint8Array(await answer.arrayBuffer()));
    return file;
  };
  return files;
};

if (!phone.modules.has('files')) phone.modules.set('files', load());
module.exports = phone.modules.get('files');
