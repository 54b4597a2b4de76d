// The channels or categories that a list of requests is narrowed to

/** Alone it means all of them. */
export const DEFAULT_CHANNEL_FILTER_SELECTED = 'All';

/** What is chosen once one of them was tapped. */
export const allChannel = (tapped: string, chosen: string[]): string[] => {
  if (chosen.includes(tapped)) return chosen.filter((channel) => channel !== tapped);
  const isAlone = [tapped, ...chosen].includes(DEFAULT_CHANNEL_FILTER_SELECTED);
  return isAlone ? [tapped] : [...chosen, tapped];
};

/** As the server takes them: none for all. */
export const getSelectedChannelList = (chosen: string[]) =>
  chosen[0] === DEFAULT_CHANNEL_FILTER_SELECTED ? [] : chosen;
