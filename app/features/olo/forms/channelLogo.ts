import { Images } from '@/core/theme';

const logos = Images.images.channelList;

const BY_TYPE: Record<string, typeof logos.DEFAULT | undefined> = logos;

/** Finds the logo by channel code. */
export const getChannelLogo = (type: string) => BY_TYPE[type] ?? logos.DEFAULT;
