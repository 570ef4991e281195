/** Build settings that a test or a screenshot put in place before the app started. Only the browser has any. */
export const settingOverrides = (): Record<string, string> => ({});
