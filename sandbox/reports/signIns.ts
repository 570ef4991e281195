import type { User } from '../records/users';
import { lot } from './lot';

interface SignIn {
  at: string;
  isApp: boolean;
  /** Until the sign-out. */
  minutes: number;
}

const DAY = 24 * 60 * 60 * 1000;
const DAYS_KEPT = 120;

/** Somebody's last months, the newest first. One in ten has never signed in, and some have given up. */
export function signInsOf({ userId }: User): SignIn[] {
  if (lot(userId, 1) < 10) return [];
  const [rhythm, daysAway] = [1 + (lot(userId, 2) % 9), lot(userId, 3) < 20 ? 40 : 0];
  const midnight = Math.floor(Date.now() / DAY) * DAY;
  return Array.from({ length: Math.floor((DAYS_KEPT - daysAway) / rhythm) }, (_, index) => {
    const daysAgo = 1 + daysAway + index * rhythm;
    const draw = (salt: number) => lot(userId, daysAgo, salt);
    return {
      at: new Date(midnight - daysAgo * DAY + (5 * 60 + 6 * draw(4)) * 60_000).toISOString(),
      isApp: draw(5) < 70,
      minutes: 3 + Math.floor(draw(6) / 3),
    };
  });
}
