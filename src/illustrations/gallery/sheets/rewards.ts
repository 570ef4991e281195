import type { Sample } from '@/illustrations/gallery/Sample';

/** Where the leaderboard header's gradient starts. */
const ground = '#0c60a3';

export const rewards: Sample[] = [
  { source: 'giftOpened', ground },
  { source: 'leaderboardPointsCongrats1', ground },
  { source: 'leaderboardPointsCongrats2', ground },
  { source: 'leaderboardPointsCongrats3', ground },
  { source: 'leaderboardPointsCongrats4', ground },
  { source: 'sadHuman', ground },
  { source: 'giftClosed', ground },
  { source: 'sparkTwo', ground },
  { source: 'sparkThree', ground },
  { source: 'sparkTypeTwo', ground },
  ...[9, 6, 4].map((side): Sample => ({
    source: 'sparkTypeTwo',
    width: side,
    height: side,
    ground,
    note: `${side}`,
  })),
  { source: 'points', style: { marginTop: 24 } },
  { source: 'pointsStar' },
  { source: 'learningHoursView', width: 30, height: 30 },
  { source: 'certificateIcon', width: 58, height: 73 },
  { source: 'certificateOverlay', width: 268, height: 177 },
  { source: 'moduleAward' },
];
