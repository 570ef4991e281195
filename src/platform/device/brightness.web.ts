/** A page has no say in the screen's brightness. */
export function setFullBrightness() {}

export function restoreBrightness() {}
