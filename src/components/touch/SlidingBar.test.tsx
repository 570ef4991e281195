import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { putFingerDown } from '@test/finger';

import { SlidingBar } from './SlidingBar';

/** The bar, which takes drags, and the view in it, which takes taps. */
function show() {
  const onDrag = jest.fn();
  const onChoose = jest.fn();
  render(<SlidingBar onDrag={onDrag} onChoose={onChoose} />);
  const { props: bar } = screen.UNSAFE_getAllByType(View)[0]!;
  const { props: touched } = screen.UNSAFE_getAllByType(View)[1]!;
  const eventAt = putFingerDown();
  const start = eventAt(0);
  bar.onStartShouldSetResponderCapture(start);
  touched.onResponderGrant(start);
  function takesMove(x: number, y: number): boolean {
    const event = eventAt(x, y);
    bar.onMoveShouldSetResponderCapture(event);
    return bar.onMoveShouldSetResponder(event);
  }
  return { bar, touched, eventAt, takesMove, onDrag, onChoose };
}

test('a tap counts when the finger lifts, and not if a list has scrolled away with it', () => {
  const { touched, eventAt, takesMove, onChoose } = show();
  expect(takesMove(3, 12)).toBe(false);
  // So the list may still take the touch.
  expect(touched.onResponderTerminationRequest).toBeUndefined();
  expect(onChoose).not.toHaveBeenCalled();

  touched.onResponderRelease(eventAt(3, 12));
  expect(onChoose.mock.calls).toEqual([[3]]);
});

test('a drag along the bar keeps the finger, however far it strays', () => {
  const { bar, eventAt, takesMove, onDrag, onChoose } = show();
  expect(takesMove(9, 2)).toBe(true);
  // With this answer Android's lists keep off.
  expect(bar.onResponderGrant(eventAt(9, 2))).toBe(true);
  bar.onResponderMove(eventAt(60, 80));
  expect(bar.onResponderTerminationRequest(eventAt(60, 80))).toBe(false);
  bar.onResponderRelease(eventAt(90, 120));
  expect(onDrag.mock.calls).toEqual([[60], [undefined]]);
  expect(onChoose.mock.calls).toEqual([[90]]);
});
