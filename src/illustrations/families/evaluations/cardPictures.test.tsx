/*
 * Renders five drawings in one test colour and expects to find no other on their paths.
 */
import { render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';

import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';

test.each([
  'selfFeedback',
  'peerFeedback',
  'reporteeFeedback',
  'managerFeedback',
  'standaloneSurvey',
] as const)(
  "%s is wholly in the caller's colour, so that it shows on an empty list's white page",
  (source) => {
    render(<IllustrationRenderer source={source} fill="#123456" />);
    // A path counts by its stroke, and by its fill when it has no stroke.
    const colors = screen
      .UNSAFE_getAllByType(Path)
      .map(({ props }) => (props.stroke ?? props.fill) as string);
    // The set folds repeats, so a single differently coloured path adds a second entry and fails
    // the test.
    expect([...new Set(colors)]).toEqual(['#123456']);
  },
);
