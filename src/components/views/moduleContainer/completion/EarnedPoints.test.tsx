import { signIn } from '@test/signIn';
import { render, screen } from '@testing-library/react-native';

import { EarnedPoints } from './EarnedPoints';

test('every kind counts towards the total, and those with a name and a value have a line', () => {
  signIn();
  render(
    <EarnedPoints points={{ modulePoints: 1, earlyCompletionPoints: 0, assessmentPoints: -2, bonus: 9 }} />,
  );
  expect(screen.getByText(/You earned 8 Points/i)).toBeTruthy();
  expect(screen.getByText('1 Point – for completion')).toBeTruthy();
  expect(screen.getByText(/^-2 Points – for scoring/)).toBeTruthy();
  expect(screen.queryByText(/due date/)).toBeNull();
});

test.each([
  [{ modulePoints: -2, bonus: 9 }, true],
  [{ modulePoints: 5 }, false],
])('nothing shows for %j with the leaderboard on: %s', (points, leaderboardEnabled) => {
  signIn({ appEntitlements: { leaderboardEnabled } });
  render(<EarnedPoints points={points} />);
  expect(screen.toJSON()).toBeNull();
});
