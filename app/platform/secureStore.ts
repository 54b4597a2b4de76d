import { getRandomBytesAsync } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import * as SQLite from 'expo-sqlite';

/**
 * Texts by key, kept encrypted on the phone. The keychain holds the key and is too small for more,
 * so the values lie in an encrypted database.
 */
const FILE = 'tavir.db';
const KEY = 'tavir.store.key';

const storeKey = async () => {
  const saved = await SecureStore.getItemAsync(KEY);
  if (saved) return saved;
  const bytes = await getRandomBytesAsync(32);
  const key = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  await SecureStore.setItemAsync(KEY, key);
  return key;
};

const openWith = async (key: string) => {
  const db = await SQLite.openDatabaseAsync(FILE);
  await db.execAsync(`PRAGMA key = "x'${key}'"`);
  await db.execAsync('CREATE TABLE IF NOT EXISTS item (key TEXT PRIMARY KEY, value TEXT NOT NULL)');
  return db;
};

const open = async () => {
  const key = await storeKey();
  try {
    return await openWith(key);
  } catch {
    // A phone restored from a backup has the file without its key: nothing in it can be read again.
    await SQLite.deleteDatabaseAsync(FILE);
    return openWith(key);
  }
};

let database: ReturnType<typeof open> | undefined;
const db = () => {
  database ??= open();
  return database;
};

/** Opening takes a while: the sooner it begins, the sooner the saved state is there. */
export const openStore = () => {
  db().catch(() => {});
};

/** What is stored under the keys, in their order; null where nothing is. */
export const getItems = async (keys: readonly string[]): Promise<(string | null)[]> => {
  const rows = await (await db()).getAllAsync<{ key: string; value: string }>(
    `SELECT key, value FROM item WHERE key IN (${keys.map(() => '?').join()})`,
    [...keys],
  );
  const values = new Map(rows.map(({ key, value }) => [key, value]));
  return keys.map((key) => values.get(key) ?? null);
};

export const getItem = async (key: string) => (await getItems([key]))[0];

let lastWrite: Promise<unknown> = Promise.resolve();

/** Writes all or nothing, in the order of the calls. */
export const setItems = (items: Record<string, string>): Promise<void> => {
  const write = async () => {
    const store = await db();
    await store.withTransactionAsync(async () => {
      for (const [key, value] of Object.entries(items)) {
        await store.runAsync('INSERT OR REPLACE INTO item (key, value) VALUES (?, ?)', key, value);
      }
    });
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};

export const setItem = (key: string, value: string) => setItems({ [key]: value });
