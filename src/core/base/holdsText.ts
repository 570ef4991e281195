// Turkish has an "i" with a dot and one without, each with a capital of its own. A search may be typed with either.
const plainCase = (text: string) => text.toLowerCase().replace(/i\u0307|ı/g, 'i');

/** For searches on the device: whether a text holds what was typed, in whatever case. */
export const holdsText = (text: string | null | undefined, typed: string) =>
  plainCase(text ?? '').includes(plainCase(typed));
