/*
 * Maps the keys of a quiz's proctoring screens to drawings, with a fixed size and a canvas for
 * each. Some shapes functions render imported components, others the ones declared below. The two
 * drawings that clip a figure receive the drawing inputs, because they need id and url to name and
 * find their clip paths; the rest take nothing.
 */
import { Circle, ClipPath, G, Path, Rect } from 'react-native-svg';

import type { DrawingInputs, Family } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust } from '@/illustrations/figure/poses';
import { disc } from '@/illustrations/outlines';

import { AloneAtComputer } from './AloneAtComputer';
import { FaceScan } from './FaceScan';
import { WatchedOverVideo } from './WatchedOverVideo';

const PLUM = '#842263';

/** The heading and the rules of a proctored quiz, and the check of who takes it. */
export const proctoring = {
  quizProctored: { canvas: [132, 92], size: 'fixed', shapes: (inputs) => <OnCamera {...inputs} /> },
  quizProctoredPromptOne: { canvas: [69, 42], size: 'fixed', shapes: () => <AloneAtComputer /> },
  quizProctoredPromptTwo: {
    canvas: [65, 42],
    size: 'fixed',
    // The inputs have to be passed on whole, since the component builds its clip path's id and the
    // reference to it from them.
    shapes: (inputs) => <WatchedOverVideo {...inputs} />,
  },
  quizProctoredPromptThree: { canvas: [42, 42], size: 'fixed', shapes: () => <NoCalls /> },
  quizProctoredPromptFour: { canvas: [42, 49], size: 'fixed', shapes: () => <SubmittedOnPhone /> },
  proctoredNotAvailable: { canvas: [127, 118], size: 'fixed', shapes: () => <FaceScan /> },
} satisfies Family;

const CANDIDATE: Person = {
  build: 'medium',
  skin: ['#B97A52', '#9E613D'],
  hair: { style: 'curly', color: '#30323E' },
  top: { style: 'sweater', color: [PLUM, '#6B0B4A'], under: '#fff' },
};

/**
 * The tilt stands after the spread, so it replaces one that bust may have set. The bust's x of 66
 * is also the middle of the screen, 16 + 100 / 2.
 */
const FACING_CAMERA: Pose = { ...bust([66, 40], 26), tilt: 4 };

/**
 * The screen's rectangle occurs twice, once as the clip and once as the visible background, and
 * both must change together or the bust will stick out or be cut short. The corner marks run from
 * x 42 to 90, centred on the same 66 as the bust. The shield comes last and overlaps the screen's
 * edge, with a white stroke to set it apart.
 */
function OnCamera({ id, url }: DrawingInputs) {
  return (
    <>
      <ClipPath id={id('screen')}>
        <Rect x={16} y={10} width={100} height={68} rx={2} />
      </ClipPath>
      <Rect x={12} y={3} width={108} height={81} rx={6} fill="#3B3248" />
      <Circle cx={66} cy={6.6} r={1.6} fill="#81B59E" />
      <Rect x={16} y={10} width={100} height={68} rx={2} fill="#FEF0DB" />
      <G clipPath={url('screen')}>
        <Figure person={CANDIDATE} pose={FACING_CAMERA} />
      </G>
      <Path
        d="M42 25v-5q0-4 4-4h5M81 16h5q4 0 4 4v5M90 48v5q0 4-4 4M46 57q-4 0-4-4v-5"
        stroke="#487569"
        strokeWidth={2}
      />
      <Circle cx={24} cy={18} r={3} fill="#F33" />
      <Path d="M2 82h128v2q0 6-7 6H9q-7 0-7-6Z" fill="#D9D9D9" />
      <Path d="M54 82h24q0 3-3 3H57q-3 0-3-3ZM3 87h126q-2 3-6 3H9q-4 0-6-3Z" fill="#BCBCBC" />
      <Path
        d="M116 38q6 5 14 5c1 15-4 23-14 28c-10-5-15-13-14-28q8 0 14-5Z"
        fill="#81B59E"
        stroke="#fff"
        strokeWidth={2}
      />
      <Path d="M110 54l4.5 4.5l8-9" stroke="#fff" strokeWidth={3} />
    </>
  );
}

/**
 * The palm is painted before the phone and the fingers after it, so the hand seems to wrap around
 * the case. The red bar is last, to cross out everything. It runs from (8.6, 9.1) to (33.4, 33.9),
 * so its middle is the ring's centre (21, 21.5), and its half length of about 17.5 takes both ends
 * into the ring's stroke, which covers radii 16.5 to 19.2.
 */
function NoCalls() {
  return (
    <>
      <Circle cx={21} cy={21.5} r={17.85} stroke="#F33" strokeWidth={2.7} />
      <Path d="M28 3.7l1.6.6v3l-1.6-.8Z" fill="#CCC" />
      <Path d="M14 16h15q2 6-3 10v3h-8v-3q-4-3-4-10Z" fill="#F9BDA7" />
      <Rect x={14.2} y={1.5} width={14} height={23} rx={2.2} fill="#4D4D4D" />
      <Path d={`M15.5 4.6h11.4v16.4H15.5ZM19.5 2.7h3.4v.7h-3.4Z${disc([21.2, 22.7], 0.9)}`} fill="#fff" />
      <Path
        d="M13.4 12.5h2M13.2 15.7h2.4M13.4 18.9h2M28.4 20.5q1.4-3-.8-7"
        stroke="#F9BDA7"
        strokeWidth={2.6}
      />
      <Path d="M17.3 27.2h9.4v2.2h-9.4Z" fill="#F2F2F2" />
      <Path d="M17.5 27.2h9" stroke="#CCC" strokeWidth={0.5} />
      <Path d="M16.6 29.4h10.8l.4 7.2q-5.5 2.4-11.6.8Z" fill="#333" />
      <Path d="M24.5 29.4h2.9l.4 7.2l-3.3 1.1Z" fill="#2E2E2E" />
      <Path d="M18.8 31.6v.1M18.8 33.8v.1" stroke="#E6E6E6" strokeWidth={1.1} />
      <Path d="M8.6 9.1l24.8 24.8" stroke="#F33" strokeWidth={2.6} />
    </>
  );
}

/**
 * The finger strokes come before the phone and the thumb after it, which places the phone inside
 * the hand. The upper three fingers start at x 1.6, just where the phone does, so nothing but
 * their line caps can show: round caps on a 3.2 stroke reach 1.6 further, to x 0. The caps must
 * come from an ancestor, as the path doesn't set them.
 */
function SubmittedOnPhone() {
  const skin = '#9F616A';
  return (
    <>
      <Path d="M1.6 15.5h4M1.6 21h4M1.6 26.5h4M2 32h4" stroke={skin} strokeWidth={3.2} />
      <Path d="M5 34h20l6 15h-6c-3-5-14-5-20-15Z" fill={skin} />
      <Rect x={1.6} width={18.6} height={36.9} rx={3} fill="#3F3D56" />
      <Path
        d="M4.8 1h2q0 1.6 1.6 1.6h5Q15 2.6 15 1h2q2.2 0 2.2 2.2v30.5q0 2.2-2.2 2.2H4.8q-2.2 0-2.2-2.2V3.2Q2.6 1 4.8 1Z"
        fill="#fff"
      />
      <Path d="M9 10h3.9" stroke={PLUM} strokeWidth={1.2} />
      <Path d="M8 15.2h5.8M5 17.9h11.8M5 20.5h11.8" stroke="#E5E5E5" strokeWidth={1.2} />
      <Path
        d="M18.4 9c-.4-3.4 3.4-4.2 4.8-1c2 4 2 8 4 13c2 4 3 9 3 13c3 6 7 10 11.8 15H27c-3-6-8-10-8.4-17c-.2-4 1.8-7 1.6-11c-.2-5-1.4-8-1.8-12Z"
        fill={skin}
      />
      <Path
        d="M19.8 9.2q0-1.4 1.2-1.4l1 2.8l-1.6.6M21.5 16l2.3-.6M21 26q-1 7 5 12"
        stroke="#000"
        strokeWidth={0.6}
        opacity={0.2}
      />
      <Circle cx={10.9} cy={28.1} r={3.6} fill={PLUM} />
      <Path d="M9.2 28.2l1.3 1.3l2.2-2.6" stroke="#fff" strokeWidth={0.9} />
    </>
  );
}
