import type { HomeRequestsProps } from '@/core/home';
import { OloHWForMultiStore } from './OloHWForMultiStore';
import { OloHWForSingleStore } from './OloHWForSingleStore';

/** How the channels do, on the home screen. */
export const OloHomeWidget = ({ isAllStores, refreshes }: HomeRequestsProps) =>
  isAllStores ? (
    <OloHWForMultiStore refreshes={refreshes} />
  ) : (
    <OloHWForSingleStore refreshes={refreshes} />
  );
