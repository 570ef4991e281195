export const settingOverrides = (): Record<string, string> =>
  (globalThis as { tovrinSettings?: Record<string, string> }).tovrinSettings ?? {};
