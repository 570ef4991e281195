/** A place or a width on the track, to two decimals. */
export function percentOf(value: number, whole: number): `${number}%` {
  const share = whole > 0 ? Math.max(0, Math.min(value / whole, 1)) : 0;
  return `${Math.round(share * 10_000) / 100}%`;
}
