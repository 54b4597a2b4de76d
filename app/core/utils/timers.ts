/** The items of a request whose countdown has reached zero. */
export interface StoppedTimers {
  requestID: string | number;
  itemId: (string | number)[];
}

/** The list with one more item's countdown at zero. */
export const objectForTimerStoppedItems = (
  requestID: StoppedTimers['requestID'],
  itemId: StoppedTimers['itemId'][number],
  list: StoppedTimers[] = [],
): StoppedTimers[] => {
  const known = list.find((entry) => entry.requestID === requestID);
  if (!known) return [...list, { requestID, itemId: [itemId] }];
  if (known.itemId.includes(itemId)) return list;
  return list.map((entry) =>
    entry === known ? { ...entry, itemId: [...entry.itemId, itemId] } : entry,
  );
};
