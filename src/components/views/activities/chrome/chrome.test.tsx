import { render, screen } from '@testing-library/react-native';

import { ActivityFooter } from './ActivityFooter';
import { ActivityProgress } from './ActivityProgress';
import { headerTitle } from './headerTitle';

test.each([
  [25, true, 25, ''],
  [30, true, 26, '...'],
  [50, false, 50, ''],
  [60, false, 51, '...'],
])('of a name of %i characters the header (upright: %s) shows %i', (length, isPortrait, shown, end) => {
  expect(headerTitle('🔥'.repeat(length), isPortrait)).toBe('🔥'.repeat(shown) + end);
});

test.each([
  [10, 10, 10],
  [20, 1, 5],
])('progress through %i items has %i bars', async (count, bars, average) => {
  await render(
    <ActivityProgress progressValues={Array.from({ length: count }, (_, index) => (index ? 0 : 100))} />,
  );
  expect(screen.getAllByTestId('activityProgressBar')).toHaveLength(bars);
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: average });
});

test.each([
  ['in the middle of a module', 1, 5, 'Next Activity (3/5)'],
  ['at its end', 4, 5, 'Go back to listing'],
  ['outside of any module, as a notification opens it', 0, 0, 'Go back to listing'],
])('%s, the footer leads on as it says', async (_, currentActivityIndex, totalNoOfActivities, title) => {
  await render(
    <ActivityFooter show isGoBackToListing={false} {...{ currentActivityIndex, totalNoOfActivities }} />,
  );
  expect(screen.getByTestId('nextActivity')).toHaveAccessibleName(title);
});
