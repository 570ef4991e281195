/** The app runs as installed until a test says otherwise. */
export const getRunningUpdateLabel = jest.fn(async (): Promise<string | undefined> => undefined);
