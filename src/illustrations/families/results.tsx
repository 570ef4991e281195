/*
 * Collects the result scenes into one family, keyed by name. Two office scenes appear twice each,
 * with a quiz desk at their own size and with an assignment desk enlarged to a square canvas. The
 * other entries wrap a single scene or are spread in from their own modules.
 */
import { G } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';

import { answerFeedback } from './results/answerFeedback';
import { CheeringAtDesk } from './results/CheeringAtDesk';
import type { DeskColors } from './results/DeskColors';
import { LeapingWithTrophy } from './results/LeapingWithTrophy';
import { proctoring } from './results/proctoring';
import { ScratchingHead } from './results/ScratchingHead';
import { SlumpedAtDesk } from './results/SlumpedAtDesk';

const QUIZ_DESK: DeskColors = { top: '#842263', legs: '#842263' };
const ASSIGNMENT_DESK: DeskColors = { top: '#5B1F48', legs: '#792A60' };

export const results = {
  quizResultVIEW: {
    canvas: [189.5, 168.554],
    size: 'fitted',
    shapes: () => <CheeringAtDesk desk={QUIZ_DESK} />,
  },
  quizFailVIEW: {
    canvas: [211.417, 165.485],
    size: 'fitted',
    shapes: () => <SlumpedAtDesk desk={QUIZ_DESK} chair="#e0c133" />,
  },

  scoreCardPass: {
    canvas: [820, 820],
    size: 'fitted',
    takesStyle: true,
    // Enlarged from the top left corner: the quiz canvas, 189.5 wide, becomes about 786 of the
    // 820. A scene that grows needs a smaller factor.
    shapes: () => (
      <G transform="scale(4.147)">
        <CheeringAtDesk desk={ASSIGNMENT_DESK} shadowOpacity={0.6} />
      </G>
    ),
  },
  scoreCardFail: {
    canvas: [300, 300],
    size: 'fitted',
    takesStyle: true,
    // By the same reckoning 211.417 becomes about 290 of 300 across, and 165.485 about 227 down.
    shapes: () => (
      <G transform="scale(1.372)">
        <SlumpedAtDesk desk={ASSIGNMENT_DESK} chair="#DBC250" />
      </G>
    ),
  },

  accomplishment: {
    canvas: [509.8, 634],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <LeapingWithTrophy />,
  },
  disappointment: {
    canvas: [529.9, 620.7],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <ScratchingHead />,
  },

  ...answerFeedback,
  ...proctoring,
} satisfies Family;
