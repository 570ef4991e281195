import type { ViewProps } from 'react-native';

/** Props for a view that stays drawn, but that nobody may reach meanwhile: `<View {...inert(!isOpen)}>`. */
export const inert = (isInert: boolean): ViewProps => ({
  'aria-hidden': isInert,
  pointerEvents: isInert ? 'none' : 'auto',
});
