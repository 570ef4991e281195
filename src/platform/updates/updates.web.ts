/** A browser always loads the newest bundle: there are no updates on top of it. */
export const getRunningUpdateLabel = async (): Promise<string | undefined> => undefined;
