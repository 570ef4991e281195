/** A score as people read it. Servers that don't round send 66.6666667. */
export const twoDecimals = (value: number | null | undefined) => Math.round((value ?? 0) * 100) / 100;
