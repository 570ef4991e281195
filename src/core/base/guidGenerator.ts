const fourDigits = () =>
  Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0');

/** Tells files and uploads apart. It can be guessed, so it is no secret. */
export const guidGenerator = () => 'xx-x-x-x-xxx'.replace(/x/g, fourDigits);
