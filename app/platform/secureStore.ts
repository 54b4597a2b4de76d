import { getRandomBytesAsync } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import * as SQLite from 'expo-sqlite';

/**
 * An encrypted key-value store. The keychain holds only the key, because it is too small for the
 * values, which are in an encrypted database.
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
    // An open file can't be deleted or opened again.
    await db.closeAsync().catch(() => {});
    throw error;
  }
};

const open = async () => {
  const key = await storeKey();
  try {
    return await openWith(key);
  } catch (error) {
    // Temporary errors, such as a full disk: the data may be readable next time.
    if (!/not a database/i.test(String(error))) throw error;
    // After restoring a backup the key is missing, so the file can never be read again.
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

/** Called early, because opening takes some time. */
export const openStore = () => {
  db().catch(() => {});
};

/** Null if there is no value. */
export const getItem = async (key: string): Promise<string | null> => {
  const store = await db();
  const row = await store.getFirstAsync<{ value: string }>(
    'SELECT value FROM item WHERE key = ?',
    key,
  );
  return row?.value ?? null;
};

/** All items whose keys have this prefix. Null for items that can't be decrypted. */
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

/**
 * Keeps the journal in memory: a full disk has no room for it, and then not even a sign-out could
 * delete the login.
 */
const withoutFile = async (store: SQLite.SQLiteDatabase, change: () => Promise<void>) => {
  await store.execAsync('PRAGMA journal_mode = MEMORY');
  await change().finally(() => store.execAsync('PRAGMA journal_mode = DELETE'));
};

/** Writes all items in one transaction; null deletes. Calls are processed in order. */
export const setItems = (items: Record<string, string | null>): Promise<void> => {
  const write = async () => {
    const store = await db();
    const change = () =>
      store.withTransactionAsync(async () => {
        for (const [key, value] of Object.entries(items)) {
          await (value === null
            ? store.runAsync('DELETE FROM item WHERE key = ?', key)
            : store.runAsync('INSERT OR REPLACE INTO item (key, value) VALUES (?, ?)', key, value));
        }
      });
    const isDeletion = Object.values(items).every((value) => value === null);
    await change().catch((error) => {
      if (!isDeletion) throw error;
      return withoutFile(store, change);
    });
  };
  const done = lastWrite.then(write, write);
  lastWrite = done;
  return done;
};
