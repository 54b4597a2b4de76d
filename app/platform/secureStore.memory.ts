/** For tests: stores the items in memory. */
const items = new Map<string, string>();

export const getItem = jest.fn(async (key: string) => items.get(key) ?? null);

export const getItemsUnder = jest.fn(
  async (prefix: string) => new Map([...items].filter(([key]) => key.startsWith(prefix))),
);

export const setItems = jest.fn(async (changes: Record<string, string | null>) => {
  for (const [key, text] of Object.entries(changes)) {
    text === null ? items.delete(key) : items.set(key, text);
  }
});
