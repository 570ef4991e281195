/** "7.50/10". A missing grade reads "-", and without a maximum the grade stands alone. */
export function gradeText(grade: unknown, maxPoint: number | string) {
  const value = parseFloat(String(grade));
  const shown = Number.isFinite(value) ? value.toFixed(2) : '-';
  return maxPoint === '' ? shown : `${shown}/${maxPoint}`;
}
