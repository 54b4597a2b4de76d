import { send } from '../network';
import { phone } from '../phone';

type Files = typeof import('expo-file-system');
type File = InstanceType<Files['File']>;
type Directory = InstanceType<Files['Directory']>;

const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  png: 'image/png',
  pdf: 'application/pdf',
  mp4: 'video/mp4',
};

/** iPhones list the files of "/var/…" under "/private/var/…", which is the same folder. */
const listLikeIphones = ({ prototype }: Files['Directory']) => {
  const { list } = prototype;
  const listed = (entry: Directory | File): Directory | File =>
    Object.create(entry, {
      uri: { value: entry.uri.replace('file:///', 'file:///private/') },
      list: { value: () => list.call(entry as Directory).map(listed) },
      delete: { value: () => entry.delete() },
    });
  prototype.list = function (this: Directory) {
    return list.call(this).map(listed);
  };
};

/** Android copies nothing if a cloud sends a file without telling its length. */
const copyLikeAndroid = ({ prototype }: Files['File']) => {
  const { copy } = prototype;
  prototype.copy = async function (this: File, target, options) {
    if (!this.uri.startsWith('content:')) return copy.call(this, target, options);
    (target as File).write('');
  };
};

/** Can't be imported by the package's name. */
const MOCK = '../../node_modules/expo-file-system/mocks/FileSystem';

/** The package's own mock, with downloads and file types added. */
const load = () => {
  const files = jest.requireActual<Files>('expo-file-system');
  if (phone.system === 'ios') listLikeIphones(files.Directory);
  else copyLikeAndroid(files.File);
  Object.defineProperty(files.File.prototype, 'type', {
    get(this: File) {
      return TYPES[this.extension.slice(1)] ?? '';
    },
  });
  const { FileSystemDownloadTask } = jest.requireActual(MOCK);
  FileSystemDownloadTask.prototype.start = async (
    url: string,
    file: File,
    { headers }: { headers: Record<string, string> },
  ) => {
    const { answer, content } = await send(url, { headers });
    if (!answer.ok) throw new Error(`HTTP ${answer.status}`);
    file.write(new Uint8Array(content));
    return file.uri;
  };
  return files;
};

if (!phone.modules.has('files')) phone.modules.set('files', load());
module.exports = phone.modules.get('files');
