import { act, render, screen } from '@testing-library/react-native';

import { FloatingContainer } from './FloatingContainer';

let now = 0;

/** One finger that has just moved between two heights, as the responder system tells it. */
function finger(previousPageY: number, currentPageY: number) {
  const touch = { touchActive: true, currentTimeStamp: ++now, previousPageY, currentPageY };
  const touchHistory = {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: now,
    touchBank: [{ ...touch, previousPageX: 0, currentPageX: 0 }],
  };
  return { touchHistory, nativeEvent: { touches: [touch] } };
}

function push(distance: number) {
  const handlers = screen.root.props;
  act(() => {
    handlers.onStartShouldSetResponderCapture(finger(0, 0));
    if (!handlers.onMoveShouldSetResponderCapture(finger(0, distance / 10))) return;
    handlers.onResponderGrant(finger(0, 0));
    handlers.onResponderMove(finger(0, distance));
    handlers.onResponderEnd(finger(distance, distance));
    handlers.onResponderRelease(finger(distance, distance));
  });
}

test('the controls stay where they are pushed, but never over the tab bar; a shaky tap moves nothing', () => {
  render(<FloatingContainer isCovered={false} />);
  const pushesAndHeights = [
    [-20, 176],
    [-200, 376],
    [1000, 64],
    [-100, 164],
  ] as const;
  for (const [distance, bottom] of pushesAndHeights) {
    push(distance);
    expect(screen.root).toHaveStyle({ bottom, transform: [{ translateY: 0 }] });
  }
});
