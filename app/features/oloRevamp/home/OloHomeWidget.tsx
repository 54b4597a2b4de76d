import type { HomeRequestsProps } from '@/core/homeParts';
import { OloHWForMultiStore } from './OloHWForMultiStore';
import { OloHWForSingleStore } from './OloHWForSingleStore';

/** The status of the channels on the home screen. */
export const OloHomeWidget = ({ isAllStores }: HomeRequestsProps) =>
  isAllStores ? <OloHWForMultiStore /> : <OloHWForSingleStore />;
