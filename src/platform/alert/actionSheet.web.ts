import type { ShowActionSheet } from './ShowActionSheet';

/** The browser takes Android's look, where the app draws a sheet of its own. */
export const showActionSheet: ShowActionSheet = () => {
  throw new Error('Only iOS has an action sheet');
};
