// Browsers refuse, and complain, until the user has tapped the page once.
const canVibrate = (): boolean => 'vibrate' in navigator && !!navigator.userActivation?.hasBeenActive;

/** `props` is the length in milliseconds. */
function vibrate({ props = 50 }: { props?: number } = {}): void {
  if (canVibrate()) navigator.vibrate(props);
}

export const VibrationUtils = { vibrate, canVibrate };
