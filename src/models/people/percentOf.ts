/** A whole number. Of nothing it is 0. */
export const percentOf = (part: number | null | undefined, whole: number | null | undefined) =>
  whole ? Math.round((100 * (part ?? 0)) / whole) : 0;
