export const exitApp = jest.fn();
