/** The text that was copied last is in `copyText.mock.lastCall`. */
export const copyText = jest.fn(async (_text: string) => true);
