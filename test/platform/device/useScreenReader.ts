/** Tests set `isOn` before they render. */
export const screenReader = { isOn: false };

export const useScreenReader = () => screenReader.isOn;
