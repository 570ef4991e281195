/** On a phone, a screen that changes its place among others stays as it is. */
export const letScreensMove = () => {};
