import type { HomeRequestsProps } from '@/core/home';
import { OloHWForMultiStore } from './OloHWForMultiStore';
import { OloHWForSingleStore } from './OloHWForSingleStore';

/** How the channels do, on the home screen. */
export const OloHomeWidget = ({ isAllStores }: HomeRequestsProps) =>
  isAllStores ? <OloHWForMultiStore /> : <OloHWForSingleStore />;
