import type { ViewProps } from 'react-native';

/** Props for a view that stays drawn, but that nobody may reach meanwhile: `<View {...inert(!isOpen)}>`. */
export const inert = (isInert: boolean): ViewProps => ({
  // Phones dissolve a plain view, and would move its content to another parent at each change.
  collapsable: false,
  'aria-hidden': isInert,
  pointerEvents: isInert ? 'none' : 'auto',
});
