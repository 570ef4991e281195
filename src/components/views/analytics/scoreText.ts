/** The server sends averages such as 66.6666667. */
export const scoreText = (score: number) => String(Math.round(score * 100) / 100);

export const averageText = (score: number | null | undefined) =>
  score && score > 0 ? `${Math.round(score)}%` : '-';
