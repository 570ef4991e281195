/** Nobody backs up a browser's files. */
export const keepOutOfBackups = async (_folder: string) => {};
