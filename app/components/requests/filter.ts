// The selected channels or categories of a list of requests

/** Selected alone, it means all of them. */
export const DEFAULT_CHANNEL_FILTER_SELECTED = 'All';

/** The selection after a tap. */
export const allChannel = (tapped: string, chosen: string[]): string[] => {
  if (chosen.includes(tapped)) return chosen.filter((channel) => channel !== tapped);
  const isAlone = [tapped, ...chosen].includes(DEFAULT_CHANNEL_FILTER_SELECTED);
  return isAlone ? [tapped] : [...chosen, tapped];
};

/** In the server's format: an empty list for all. */
export const getSelectedChannelList = (chosen: string[]) =>
  chosen[0] === DEFAULT_CHANNEL_FILTER_SELECTED ? [] : chosen;
