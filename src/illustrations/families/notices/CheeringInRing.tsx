/*
 * Draws a cheering figure that seems to lean out of a ring. The ring is painted first and the
 * figure over it, but a clip path hides the figure wherever the front of the ring should cover it.
 */
import { ClipPath, Ellipse, G, Path } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

const LEARNER: Person = {
  build: 'medium',
  skin: ['#F89AB5', '#e8809f'],
  hair: { style: 'short', color: '#06005E' },
  ink: '#06005E',
  top: { style: 'tee', color: ['#FEBE40', '#F0A526'] },
};

const CHEERING: Pose = {
  head: 40,
  neck: [85, 92],
  hips: [98, 186],
  tilt: -2,
  face: 'laugh',
  arms: [
    { elbow: [35, 84], wrist: [19, 51], hand: 'open' },
    { elbow: [126, 66], wrist: [136, 28], hand: 'open' },
  ],
};

/** Somebody leans out of a white ring, arms thrown up. It needs a coloured ground. */
export function CheeringInRing({ id, url }: DrawingInputs) {
  // The clip keeps everything above y 135 and, below that, the lower half of the hole. Its arc
  // radii of 38 and 39 are the ellipse's radii less half the stroke (55.5 - 17.5 and 56.5 - 17.5),
  // so a change to the ring needs the same change here.
  return (
    <>
      <ClipPath id={id('aboveRim')}>
        <Path d="M0 0h169v135h-35.9a38 39 0 0 1-76 0H0Z" />
      </ClipPath>
      <Ellipse cx={95.1} cy={135} rx={55.5} ry={56.5} stroke="#fff" strokeWidth={35} />
      <G clipPath={url('aboveRim')}>
        <Figure person={LEARNER} pose={CHEERING} />
      </G>
    </>
  );
}
