/** A browser doesn't tell. Its screen readers press buttons without touching the screen, hidden ones too. */
export const useScreenReader = (): boolean => false;
