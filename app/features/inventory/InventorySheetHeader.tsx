/*
 * A sheet title whose analytics feature is fixed to inventory, whatever callers pass.
 */
import { SheetTitle, type SheetTitleProps } from '@/components/headers/SheetTitle';
import { feature } from '@/core/analytics';

export const InventorySheetHeader = (props: SheetTitleProps) => (
  <SheetTitle {...props} feature={feature.inventory} />
);
