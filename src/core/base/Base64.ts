const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

function encode(text = '') {
  if (/[^\0-\xff]/.test(text)) {
    throw new Error(
      "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
    );
  }
  return btoa(text);
}

/** More forgiving than the engine's own, which throws at a stray character or a cut-off last group. */
function decode(text = '') {
  const digits = text.replace(/[^A-Za-z0-9+/]/g, '');
  const whole = digits.length - (digits.length % 4);
  const [first = 0, second = 0, third = 0] = [...digits.slice(whole)].map((digit) => ALPHABET.indexOf(digit));
  const last = String.fromCharCode((first << 2) | (second >> 4), ((second & 15) << 4) | (third >> 2));
  return atob(digits.slice(0, whole)) + last.slice(0, Math.max(0, digits.length - whole - 1));
}

/** Between Base64 and text of one character per byte. */
export const Base64 = { btoa: encode, atob: decode };
