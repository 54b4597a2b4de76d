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
  try {
    await db.execAsync(`PRAGMA key = "x'${key}'"`);
    await db.execAsync(
      'CREATE TABLE IF NOT EXISTS item (key TEXT PRIMARY KEY, value TEXT NOT NULL)',
    );
    return db;
  } catch (error) {
    // Nobody can delete or reopen a file that is still open.
    await db.closeAsync().catch(() => {});
    throw error;
  }
};

const open = async () => {
  const key = await storeKey();
  try {
    return await openWith(key);
  } catch (error) {
    // Such as a full or locked phone: what is saved may be read next time.
    if (!/not a database/i.test(String(error))) throw error;
    // A phone restored from a backup has the file without its key: nothing in it can be read again.
    await SQLite.deleteDatabaseAsync(FILE);
    return openWith(key);
  }
};

let database: ReturnType<typeof open> | undefined;
const db = () => {
  database ??= open().catch((error) => {
    database = undefined;
    throw error;
  });
  return database;
};

/** Opening takes a while: the sooner it begins, the sooner the saved state is there. */
export const openStore = () => {
  db().catch(() => {});
};

/** Null where nothing is stored. */
export const getItem = async (key: string): Promise<string | null> => {
  const store = await db();
  const row = await store.getFirstAsync<{ value: string }>(
    'SELECT value FROM item WHERE key = ?',
    key,
  );
  return row?.value ?? null;
};

/** What is stored under all keys that begin so; null for what can't be decrypted any more. */
export const getItemsUnder = async (prefix: string): Promise<Map<string, string | null>> => {
  const store = await db();
  const rows = await store.getAllAsync<{ key: string; value: string }>(
    'SELECT key, value FROM item WHERE substr(key, 1, ?) = ?',
    prefix.length,
    prefix,
  );
  return new Map(rows.map(({ key, value }) => [key, value]));
};

let lastWrite: Promise<unknown> = Promise.resolve();

/** Writes all or nothing, in the order of the calls; null deletes. */
export const setItems = (items: Record<string, string | null>): Promise<void> => {
  const write = async () => {
    const store = await db();
    await store.withTransactionAsync(async () => {
      for (const [key, value] of Object.entries(items)) {
        await (value === null
          ? store.runAsync('DELETE FROM item WHERE key = ?', key)
          : store.runAsync('INSERT OR REPLACE INTO item (key, value) VALUES (?, ?)', key, value));
      }
    });
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};
