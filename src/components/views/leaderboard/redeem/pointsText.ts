import { texts } from '@/language/texts';

export function pointsText(points: number) {
  const { pointShort, pointsShort } = texts().leaderBoard;
  return `${points} ${points === 1 ? pointShort : pointsShort}`;
}
