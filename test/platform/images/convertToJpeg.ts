export const convertToJpeg = jest.fn(async (_path: string) => 'file:///cache/converted.jpg');
