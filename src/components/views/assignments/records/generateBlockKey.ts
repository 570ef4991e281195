const issued = new Set<string>();

/** Such as "123" or "1e5", which an editor would take for a number. */
const READS_AS_NUMBER = /^\d+(e\d+)?$/;

/** A key for a block of rich text, unique within this run of the app. */
export function generateBlockKey() {
  let key: string;
  do key = Math.floor(Math.random() * 2 ** 24).toString(32);
  while (issued.has(key) || READS_AS_NUMBER.test(key));
  issued.add(key);
  return key;
}
