/**
 * Texts by key, kept encrypted in the browser's database under a key that no script can read out.
 * The browser's simple storage holds only a few megabytes; photos alone may take fifty.
 */
const KEYS = 'keys';
const ITEMS = 'items';

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const result = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const finished = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

const openDatabase = () => {
  const request = indexedDB.open('tavir', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(ITEMS);
  };
  return result(request);
};

const makeKey = () =>
  crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);

const open = async () => {
  const [db, fresh] = await Promise.all([openDatabase(), makeKey()]);
  // Two pages may start at once in a new browser: whoever comes second takes the first one's key.
  const keys = db.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const saved = await result<CryptoKey | undefined>(keys.get('store'));
  if (!saved) await result(keys.add(fresh, 'store'));
  db.onclose = forget;
  return { db, key: saved ?? fresh };
};

let opened: ReturnType<typeof open> | undefined;
/** A failed opening, or a database that the browser has closed, is opened anew. */
const forget = () => {
  opened = undefined;
};
const store = () => {
  opened ??= open().catch((error) => {
    forget();
    throw error;
  });
  return opened;
};

/** Opening takes a while: the sooner it begins, the sooner the saved state is there. */
export const openStore = () => {
  store().catch(() => {});
};

const seal = async (secret: CryptoKey, text: string): Promise<Sealed> => {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = new TextEncoder().encode(text);
  return { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, secret, data) };
};

const unseal = async (secret: CryptoKey, { iv, data }: Sealed) =>
  new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, secret, data));

/** Null where nothing is stored. */
export const getItem = async (key: string): Promise<string | null> => {
  const { db, key: secret } = await store();
  const sealed = await result<Sealed | undefined>(
    db.transaction(ITEMS).objectStore(ITEMS).get(key),
  );
  return sealed ? unseal(secret, sealed) : null;
};

/** What is stored under all keys that begin so; null for what can't be decrypted any more. */
export const getItemsUnder = async (prefix: string): Promise<Map<string, string | null>> => {
  const { db, key: secret } = await store();
  const items = db.transaction(ITEMS).objectStore(ITEMS);
  const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
  const [keys, sealed] = await Promise.all([
    result(items.getAllKeys(range)),
    result<Sealed[]>(items.getAll(range)),
  ]);
  const texts = await Promise.all(
    sealed.map((item) =>
      unseal(secret, item)
        // Memory may have been short for a moment.
        .catch(() => unseal(secret, item))
        .catch(() => null),
    ),
  );
  return new Map(keys.map((key, index) => [String(key), texts[index]]));
};

let lastWrite: Promise<unknown> = Promise.resolve();

/** Writes all or nothing, in the order of the calls; null deletes. */
export const setItems = (items: Record<string, string | null>): Promise<void> => {
  const write = async () => {
    const { db, key: secret } = await store();
    const sealed = await Promise.all(
      Object.entries(items).map(
        async ([key, value]) => [key, value === null ? null : await seal(secret, value)] as const,
      ),
    );
    const transaction = db.transaction(ITEMS, 'readwrite');
    const all = transaction.objectStore(ITEMS);
    for (const [key, value] of sealed) value ? all.put(value, key) : all.delete(key);
    await finished(transaction);
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};
