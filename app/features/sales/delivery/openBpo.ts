import type { KpiTile } from '@/components/dashboards/records';
import { NAVIGATION, navigate } from '@/core/navigation';

/** Shows what a figure is made of. */
export const openBpo = ({ label, relatedData }: KpiTile) =>
  navigate(NAVIGATION.BPOPOPUP, { title: label, relatedData: relatedData ?? [] });
