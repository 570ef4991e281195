/** A KPI score as it is shown: the larger it is, the fewer decimals it keeps. */
export function getQuantitativeScore(score?: number | string | null) {
  const value = parseFloat(String(score ?? 0));
  if (value > 100) return Math.round(value);
  return Number(value.toFixed(value > 9 ? 1 : 2));
}
