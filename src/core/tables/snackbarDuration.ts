/** How many milliseconds a notice stays, unless it is a short one or waits to be dismissed. */
export const SNACKBAR_DURATION = 6000;
