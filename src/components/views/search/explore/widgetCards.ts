import { outlines } from '@/components/skeletons/outlines';

/** The rest is behind "View All". */
export const MOST_CARDS = 10;

/** For the listing of a widget on the dashboard. */
export const WIDGET_STRIP = { hideBorder: true, hideHeading: true, itemContainerStyle: outlines.explore };
