/** As on a device that refuses. */
export const restart = jest.fn(async () => {});
