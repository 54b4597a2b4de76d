import { formatInventoryItemName, formatInventoryProductName, generateUniqueId } from './names';

test('item and product names lose their first part', () => {
  expect(formatInventoryItemName('PKG_Lid-350ml')).toBe('Lid-350ml');
  expect(formatInventoryItemName('PKG_Lid_350ml')).toBe('Lid 350ml');
  expect(formatInventoryProductName('VG1-1Farmhouse')).toBe('1Farmhouse');
  expect(formatInventoryProductName('Farmhouse')).toBe('Farmhouse');
  expect(formatInventoryItemName(undefined)).toBeUndefined();
});

test('a list key has the item and its index, or the current time if the item is no text', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1700000000000);
  expect(generateUniqueId('a.jpg', 0)).toBe('0_a.jpg');
  expect(generateUniqueId({ uri: 'a.jpg' }, 0)).toBe('1700000000000');
  expect(generateUniqueId('a.jpg', undefined)).toBe('1700000000000');
});
