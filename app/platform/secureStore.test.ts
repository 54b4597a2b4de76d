/** A simulated phone: the key that its database needs, and the next failure. */
const mockPhone = { fileKey: '', isOpen: false, failure: '', savedKey: null as string | null };

jest.mock('expo-crypto', () => ({ getRandomBytesAsync: async () => new Uint8Array([10, 255]) }));
jest.mock('expo-secure-store', () => ({
  getItemAsync: async () => mockPhone.savedKey,
  setItemAsync: async (_: string, key: string) => {
    mockPhone.savedKey = key;
  },
}));
jest.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => {
    mockPhone.isOpen = true;
    let key = '';
    return {
      execAsync: async (command: string) => {
        const { failure } = mockPhone;
        mockPhone.failure = '';
        if (failure) throw new Error(failure);
        key = /x'(.*)'/.exec(command)?.[1] ?? key;
        if (command.startsWith('PRAGMA')) return;
        mockPhone.fileKey ||= key;
        if (mockPhone.fileKey !== key) throw new Error('file is not a database');
      },
      closeAsync: async () => {
        mockPhone.isOpen = false;
      },
      getFirstAsync: async () => ({ value: mockPhone.fileKey }),
    };
  },
  deleteDatabaseAsync: async () => {
    if (mockPhone.isOpen) throw new Error('Unable to delete database that is currently open');
    mockPhone.fileKey = '';
  },
}));

type Store = typeof import('./secureStore');
const startApp = (phone: Partial<typeof mockPhone>) => {
  Object.assign(mockPhone, { isOpen: false, failure: '', ...phone });
  let store: Store | undefined;
  jest.isolateModules(() => {
    store = jest.requireActual<Store>('./secureStore.ts');
  });
  return store as Store;
};

test('a file whose key is lost makes room for a new one', async () => {
  const { getItem } = startApp({ fileKey: 'lost', savedKey: null });
  expect(await getItem('any')).toBe('0aff');
});

test('after any other failure the file is still there, and opens next time', async () => {
  const { getItem } = startApp({ fileKey: 'ours', savedKey: 'ours', failure: 'disk I/O error' });
  await expect(getItem('any')).rejects.toThrow('disk I/O error');
  expect(mockPhone).toMatchObject({ fileKey: 'ours', isOpen: false });
  expect(await getItem('any')).toBe('ours');
});
