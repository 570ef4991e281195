import type { Navigator } from '@/core/navigateTo';

/**
 * What "My People Analytics" hands to both of its tabs. They stand in its own screen, so `useHeader` in a tab
 * drives the one header: a button that belongs to a tab is on only while that `isInFront`.
 */
export interface AnalyticsTabProps {
  navigation: Navigator;
  /** From the header's field. */
  searchText: string;
  isInFront: boolean;
  /** Opens or closes the header's field. A tab closes it before it opens another screen. */
  onToggleSearch: (open: boolean) => void;
}
