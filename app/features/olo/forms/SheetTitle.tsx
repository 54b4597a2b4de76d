/*
 * Sheet title tied to the olo feature, whatever feature the props contain.
 */
import { type SheetTitleProps, SheetTitle as Title } from '@/components/headers/SheetTitle';
import { feature } from '@/core/analytics';

export const SheetTitle = (props: SheetTitleProps) => <Title {...props} feature={feature.olo} />;
