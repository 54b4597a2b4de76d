/*
 * Title of the olo sheets; its feature overrides one passed by the caller.
 */
import { SheetTitle, type SheetTitleProps } from '@/components/headers/SheetTitle';
import { feature } from '@/core/analytics';

export const OloSheetTitle = (props: SheetTitleProps) => (
  <SheetTitle {...props} feature={feature.olo} />
);
