import type {
  ChannelName,
  InventoryItem,
  Product,
  StoredProduct,
} from '../../app/features/inventory/records';

export const INVENTORY_CHANNELS: ChannelName[] = ['OLO', 'POS'];

export const INVENTORY_DURATIONS = ['0:30', '0:45', '1:30', '2:00', 'EOD', 'OTR'];

export const INVENTORY_REASONS = [
  // These two need no approval if they are short.
  'Out of Stock',
  'Delivery Delayed',
  'Quality Issue',
  'Equipment Breakdown',
  'Unexpected Demand',
];

const MENU: [code: number, name: string, category: string, sizes: string[]][] = [
  [101, 'Farm Pizza', 'Pizza', ['Regular', 'Medium', 'Large']],
  [102, 'Onion Crunch Pizza', 'Pizza', ['Regular', 'Medium']],
  [103, 'Smoky Chicken Pizza', 'Pizza', ['Medium', 'Large']],
  [104, 'Double Cheese Pizza', 'Pizza', ['Regular', 'Medium', 'Large']],
  [105, 'Paneer Tikka Pizza', 'Pizza', ['Regular', 'Medium']],
  [106, 'Corn and Olive Pizza', 'Pizza', ['Regular', 'Medium']],
  [201, 'Wrap', 'Sides', ['Single']],
  [202, 'Spicy Wrap', 'Sides', ['Single']],
  [203, 'Garlic Bread', 'Sides', ['Single', 'Party']],
  [204, 'Pasta Alfredo', 'Sides', ['Single']],
  [301, 'Chocolate Pie', 'Desserts', ['Single']],
  [302, 'Apple Pie', 'Desserts', ['Single']],
  [401, 'Cola', 'Drinks', ['Can', 'Bottle']],
  [402, 'Cold Coffee', 'Drinks', ['Cup']],
];

const product = (code: number): Product => {
  const [, name, category, sizes] = MENU.find((one) => one[0] === code) ?? [0, '', '', []];
  return {
    id: `M${code}`,
    name: `${code}-${name}`,
    description: sizes.join(', '),
    category,
    sizes,
  };
};

const PIZZAS = [101, 102, 103, 104, 105, 106];

/** By category: the number and name of each item, and the products that need it. */
const ITEMS: Record<string, [number: number, name: string, products: number[]][]> = {
  Food: [
    [1001, 'VEG_Onion', [101, 102, 202]],
    [1002, 'VEG_Capsicum', [101, 105]],
    [1003, 'VEG_Tomato', [101, 201]],
    [1004, 'MET_Smoked Chicken', [103]],
    [1005, 'DRY_Paneer Cubes', [105]],
    [1006, 'DRY_Mozzarella Cheese', [...PIZZAS, 203]],
    [1007, 'SAU_Chocolate Dip', [301, 402]],
  ],
  Pies: [
    [1101, 'PIE_New Dough', PIZZAS],
    [1102, 'PIE_Apple Filling', [302]],
    [1007, 'SAU_Chocolate Dip', [301, 402]],
  ],
  Beverages: [
    [1201, 'BEV_Cola', [401]],
    [1202, 'BEV_Coffee Beans', [402]],
  ],
  Packaging: [
    [1301, 'PKG_Lid-350ml', []],
    [1302, 'PKG_Pizza Box Large', []],
  ],
};

const inventory: Record<string, InventoryItem[]> = Object.fromEntries(
  Object.entries(ITEMS).map(([category, items]) => [
    category,
    items.map(([number, productName, products]) => ({
      productID: `I${number}`,
      productName,
      category,
      status: 1,
      impacted_products: products.map(product),
    })),
  ]),
);

const SHELVES = ['Freezer', 'Chiller', 'Dry Store', 'Sauces', 'Bakery', 'Dairy', 'Cleaning', 'Bar'];
const PER_SHELF = 36;

/** The size of the largest stores: about 300 items in 12 categories. */
const largeInventory: typeof inventory = {
  ...inventory,
  ...Object.fromEntries(
    SHELVES.map((category, shelf) => [
      category,
      Array.from({ length: PER_SHELF }, (_, index) => ({
        productID: `I${2000 + shelf * 100 + index}`,
        productName: `${category.slice(0, 3).toUpperCase()}_${category} Item ${index + 1}`,
        category,
        status: 1,
        impacted_products: [MENU[(shelf + index) % MENU.length][0]].map(product),
      })),
    ]),
  ),
};

const WITHOUT_INVENTORY = 'KRV72025';
const WITH_LARGE_INVENTORY = 'KRV71203';

export const inventoryOf = (storeId: string) => {
  if (storeId === WITHOUT_INVENTORY) return undefined;
  return storeId === WITH_LARGE_INVENTORY ? largeInventory : inventory;
};

export const findItem = (storeId: string, itemId: unknown) =>
  Object.values(inventoryOf(storeId) ?? {})
    .flat()
    .find(({ productID }) => productID === itemId);

/** A product in the format of requests. */
export const stored = ({ id, name, category, sizes }: Product): StoredProduct => ({
  menuId: id,
  menuName: name,
  menuCategory: category,
  sizes,
});
