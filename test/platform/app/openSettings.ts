export const openSettings = jest.fn(async () => {});
