/** What the profile's header button does next: enter edit mode, or save. */
export const MyProfileMode = { EDIT: 1, UPDATE: 2 } as const;
export type MyProfileMode = (typeof MyProfileMode)[keyof typeof MyProfileMode];
