/*
 * Checks the figures in two ways: by matching the path strings of the rendered studies, and by
 * working out an elbow with known numbers.
 */
import { render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';

import { DrawingCanvas } from '@/illustrations/DrawingCanvas';
import { figureStudies } from '@/illustrations/gallery/figureStudies';

import { distance, jointBetween } from './geometry';

// A path that the browser skips in silence ends the app on Android.
test.each(Object.entries(figureStudies))('every path of the study "%s" is well formed', (_, drawing) => {
  render(<DrawingCanvas drawing={drawing} />);
  // NaN, undefined, a lower-case command or an exponent such as 1e-7 has a character outside this
  // set and fails, as does an empty path.
  for (const path of screen.UNSAFE_getAllByType(Path)) expect(path.props.d).toMatch(/^M[\d .MLCQAZ-]+$/);
});

test('an elbow keeps both bones at their length, and straightens for a wrist out of reach', () => {
  // Half the distance is 4 and the bone is 5, so the elbow lies 3 off the line.
  const elbow = jointBetween([0, 0], [8, 0], 5, [0, 1]);
  expect(distance(elbow, [4, 3])).toBeCloseTo(0);
  expect(jointBetween([0, 0], [20, 0], 5, [0, 1])).toEqual([10, 0]);
});
