export const averageText = (score: number | null | undefined) =>
  score && score > 0 ? `${Math.round(score)}%` : '-';
