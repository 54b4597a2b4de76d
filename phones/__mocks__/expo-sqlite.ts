import type { SqlValue } from 'sql.js';
import initialize from 'sql.js/dist/sql-wasm-inline';
import { phone } from '../phone';

/** An encrypted database gets the first key that is used, and can't be read with others. */
export const openDatabaseAsync = async (name: string) => {
  const { Database } = await initialize();
  const file = phone.databases.get(name) ?? { key: '', content: new Database(), openIn: 0 };
  file.openIn = phone.life;
  phone.databases.set(name, file);
  let key = '';

  const run = (query: string, values: SqlValue[] = []) => {
    const { diskFailure } = phone;
    phone.diskFailure = '';
    if (diskFailure) throw new Error(diskFailure);
    const given = /PRAGMA key = "(.*)"/.exec(query)?.[1];
    if (given) key = given;
    if (given) return [];
    file.key ||= key;
    if (file.key !== key) throw new Error('Error code 26: file is not a database');
    const statement = file.content.prepare(query, values);
    const rows: Record<string, SqlValue>[] = [];
    while (statement.step()) rows.push(statement.getAsObject());
    statement.free();
    return rows;
  };

  return {
    execAsync: async (query: string) => run(query),
    runAsync: async (query: string, ...values: SqlValue[]) => run(query, values),
    getAllAsync: async (query: string, ...values: SqlValue[]) => run(query, values),
    getFirstAsync: async (query: string, ...values: SqlValue[]) => run(query, values)[0] ?? null,
    withTransactionAsync: async (task: () => Promise<void>) => {
      run('BEGIN');
      try {
        await task();
        run('COMMIT');
      } catch (error) {
        run('ROLLBACK');
        throw error;
      }
    },
    closeAsync: async () => {
      file.openIn = 0;
    },
  };
};

export const deleteDatabaseAsync = async (name: string) => {
  if (phone.databases.get(name)?.openIn === phone.life) {
    throw new Error(`Unable to delete database '${name}' that is currently open`);
  }
  phone.databases.delete(name);
};
