/** A key for an entry of a list. */
export const generateUniqueId = (item: unknown, index: number | string | undefined) => {
  const hasText = (value: unknown) => value !== undefined && typeof value !== 'object';
  return hasText(item) && hasText(index) ? `${index}_${item}` : String(Date.now());
};

const withoutFirstPart = <T>(name: T, separator: string) =>
  typeof name === 'string' && name.includes(separator)
    ? name.split(separator).slice(1).join(' ')
    : name;

/** "PKG_Lid-350ml" is shown as "Lid-350ml". */
export const formatInventoryItemName = <T>(name: T) => withoutFirstPart(name, '_');

/** "VG1-1Farmhouse" is shown as "1Farmhouse". */
export const formatInventoryProductName = <T>(name: T) => withoutFirstPart(name, '-');
