export const setFullBrightness = jest.fn();
export const restoreBrightness = jest.fn();
