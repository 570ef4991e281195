export const discardPicture = jest.fn((_uri: string) => {});
