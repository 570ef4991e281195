/** A number from 0 to 99, always the same for the same subject. */
export function lot(...subject: number[]) {
  const mixed = subject.reduce(
    (hash, part) => Math.imul(hash ^ part, 0x9e3779b1) ^ (hash >>> 15),
    0x811c9dc5,
  );
  return ((mixed ^ (mixed >>> 13)) >>> 0) % 100;
}
