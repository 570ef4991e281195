export const registerFont = jest.fn(async (_family: string, _file: number) => {});
