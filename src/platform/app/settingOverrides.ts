/** Build settings that a test, the walk or a screenshot put in place before the app started. */
export const settingOverrides = (): Record<string, string> =>
  (globalThis as { tovrinSettings?: Record<string, string> }).tovrinSettings ?? {};
