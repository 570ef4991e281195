import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ShareLinkTooltip } from './ShareLinkTooltip';

const HINT = 'Copy link to share the Journey';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

async function copy(copyUrlOnPress: () => Promise<unknown>) {
  render(<ShareLinkTooltip isTooltipDisplayed tooltipMessage={HINT} copyUrlOnPress={copyUrlOnPress} />);
  fireEvent.press(screen.getByLabelText(HINT));
  const shownAfter = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    // The tick takes no press.
    return screen.queryByRole('button', { name: HINT, disabled: true }) !== null;
  };
  return [await shownAfter(650), await shownAfter(100), await shownAfter(2800), await shownAfter(200)];
}

test('a link is called copied after 700 ms, for three seconds, and only when it is on the clipboard', async () => {
  expect(await copy(async () => true)).toEqual([false, true, true, false]);
  const never = [false, false, false, false];
  expect(await copy(async () => false)).toEqual(never);
  expect(await copy(() => Promise.reject(new Error('404')))).toEqual(never);
});
