/*
 * Gathers a set of drawings into one table, keyed by name, with a canvas size and a function that
 * returns the shapes. Larger scenes are handed to components of their own, while the exclamation
 * disc, the bell and the warning triangle are drawn in place. Shapes are made only when the
 * function is called. The satisfies check holds every entry to the Family type and still keeps the
 * exact keys.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { arc, disc } from '@/illustrations/outlines';

import { Applauding } from './notices/Applauding';
import { ChainedVideo } from './notices/ChainedVideo';
import { CheeringInRing } from './notices/CheeringInRing';
import { ClimbingToTrophy } from './notices/ClimbingToTrophy';
import { ExaminingPhone } from './notices/ExaminingPhone';
import { QuestionMark } from './notices/QuestionMark';
import { RequestOnMonitor } from './notices/RequestOnMonitor';
import { SearchOnLaptop } from './notices/SearchOnLaptop';
import { SittingOnProgressBar } from './notices/SittingOnProgressBar';
import { SoftwareUpdate } from './notices/SoftwareUpdate';
import { VerificationLetter } from './notices/VerificationLetter';

export const notices = {
  updateVIEW: {
    canvas: [130.772, 126.002],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <SoftwareUpdate />,
  },
  documentLoadVIEW: {
    canvas: [315, 172.663],
    size: 'fitted',
    takesStyle: true,
    shapes: (inputs) => <SittingOnProgressBar {...inputs} />,
  },
  moduleCompletion: {
    canvas: [169, 209],
    size: 'fitted',
    takesStyle: true,
    // CheeringInRing names its clip path with id and refers to it with url, so it has to be given
    // the inputs.
    shapes: (inputs) => <CheeringInRing {...inputs} />,
  },
  question: {
    canvas: [381, 654],
    size: 'fitted',
    takesStyle: true,
    // The gradient of the mark's side needs id and url from the inputs as well.
    shapes: (inputs) => <QuestionMark {...inputs} />,
  },
  youtubeUnavailable: {
    canvas: [416, 378],
    size: 'fitted',
    takesStyle: true,
    shapes: () => <ChainedVideo />,
  },
  newSearchBannerImage: { canvas: [615, 336], size: 'fitted', shapes: () => <SearchOnLaptop /> },
  coachingView: { canvas: [214, 120], size: 'fixed', takesStyle: true, shapes: () => <ClimbingToTrophy /> },
  ojtOtp: { canvas: [246, 166], size: 'fixed', takesStyle: true, shapes: () => <VerificationLetter /> },
  careerAdvancemmentRequest: { canvas: [196, 158], size: 'fixed', shapes: () => <RequestOnMonitor /> },
  upSkillingRequestApproved: { canvas: [138, 78], size: 'fixed', shapes: () => <Applauding /> },
  notSupported: { canvas: [139, 142], size: 'fixed', shapes: () => <ExaminingPhone /> },

  /** The disc keeps to the upper left of its canvas. */
  circledExclamatory: {
    canvas: [25, 25],
    size: 'fitted',
    // The disc, bar and dot are one path, and the even-odd rule turns the inner two into holes
    // that show the ground. They must not overlap, or the shared area would be filled again: the
    // bar ends at y 10.3 and the dot starts at 11.25.
    shapes: () => (
      <Path
        d={`${disc([9, 9], 7.5)}M8.4 5.3a.6 .6 0 0 1 1.2 0v4.4a.6 .6 0 0 1-1.2 0Z${disc([9, 12], 0.75)}`}
        fill="#EA8701"
        fillRule="evenodd"
      />
    ),
  },

  /** A golden bell, ringing. */
  bellSvg: {
    canvas: [176, 167],
    size: 'fixed',
    // The bell turns about [88, 85], the centre of the two large discs, so it tilts without
    // leaving their middle. Where those discs overlap, their opacities add up to 0.36 (1 - 0.8 ×
    // 0.8). The clapper is painted before the body, which hides its upper part. The orange shade
    // repeats the right-hand curve of the yellow body point for point, so the two have to be
    // edited together. Both white arcs are centred on 207 degrees.
    shapes: () => (
      <>
        <G fill="#ED1C24">
          <Circle cx={88} cy={85} r={78} opacity={0.2} />
          <Circle cx={88} cy={85} r={62} opacity={0.2} />
          <Circle cx={13} cy={26} r={6} opacity={0.3} />
          <Circle cx={168} cy={40} r={4.5} opacity={0.2} />
          <Circle cx={160} cy={143} r={7} opacity={0.3} />
        </G>
        <G transform="rotate(16 88 85)">
          <Circle cx={88} cy={42} r={5.5} stroke="#F7931E" strokeWidth={4.5} />
          <Circle cx={88} cy={120} r={11} fill="#F7931E" />
          <Path d="M77 120a11 11 0 0 1 22 0q-11 6-22 0Z" fill="#000" opacity={0.2} />
          <Path
            d="M88 46c-17 0-28 12.5-28 29c0 17-3 25-10 33h76c-7-8-10-16-10-33c0-16.5-11-29-28-29Z"
            fill="#F5C206"
          />
          <Path
            d="M92 46.2C107 48 116 59.5 116 75c0 17 3 25 10 33h-18c-3-9-4-18-4-32c0-13-3-24-12-29.8Z"
            fill="#F7931E"
          />
          <Path d="M54.5 102.5h67q2 2.8 4.5 5.5H50q2.5-2.7 4.5-5.5Z" fill="#000" opacity={0.2} />
          <Rect x={45} y={105} width={86} height={12} rx={6} fill="#FFC23B" />
          <Path d="M110 105h15a6 6 0 0 1 0 12h-15q3-6 0-12Z" fill="#F7931E" />
          <Path d="M68.5 77c0-10 4-17 11-20.5M68.2 85v1" stroke="#FFECB6" strokeWidth={4} />
          <Path d="M53 109.5h18" stroke="#FFECB6" strokeWidth={2.5} />
          <Path
            d={arc([88, 76], 38, 186, 228) + arc([88, 76], 47, 194, 220)}
            stroke="#fff"
            strokeWidth={3.5}
          />
        </G>
      </>
    ),
  },

  warningTriangle: {
    canvas: [57, 51],
    size: 'fixed',
    // The triangle, bar and dot are joined into one path, and even-odd filling cuts the last two
    // out. The bar ends at y 33.2 and the dot begins at 37.1, which leaves red between them.
    shapes: () => (
      <Path
        d={
          'M23.3 3a6 6 0 0 1 10.4 0L56.2 42a6 6 0 0 1-5.2 9H6a6 6 0 0 1-5.2-9Z' +
          'M25.4 17.2a3.1 3.1 0 0 1 6.2 0l-.7 13.6a2.4 2.4 0 0 1-4.8 0Z' +
          disc([28.5, 40.3], 3.2)
        }
        fill="#DA3832"
        fillRule="evenodd"
      />
    ),
  },
} satisfies Family;
