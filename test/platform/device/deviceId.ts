export const getDeviceId = async (): Promise<string> => '';
