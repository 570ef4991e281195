/** The user allows it, in the clock's next turn, until a test says otherwise. */
export const askForCamera = jest.fn(() => new Promise<boolean>((resolve) => setTimeout(resolve, 0, true)));
