/*
 * Draws two figures with the same Figure component: a standing man, and over him a small bust cut
 * off just above his open hand. Both are placed in the picture's units and nothing ties them
 * together, so a change to the man's wrist calls for the same change to the bust and its clip
 * path.
 */
import { ClipPath, G, Path } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust, standing } from '@/illustrations/figure/poses';

const MAN: Person = {
  build: 'medium',
  skin: ['#F1B287', '#DB9669'],
  hair: { style: 'quiff', color: ['#6D3506', '#854E20'] },
  top: { style: 'jacket', color: ['#3E3E41', '#2F2D31'], under: '#E5FAF5', tie: '#415170' },
  bottom: { style: 'trousers', color: '#262428' },
  shoes: { style: 'flat', color: '#6D3506' },
};

/**
 * The spread comes first, so that the entries below win over what `standing` sets.
 */
const SHOWING: Pose = {
  ...standing([32.5, 80.5], 12.4, -0.2),
  look: -0.4,
  tilt: 4,
  face: 'grin',
  arms: [{ elbow: [22.5, 32.5], wrist: [12.5, 31.5], hand: 'offer', bend: -8 }],
};

const AVATAR: Person = {
  build: 'medium',
  skin: '#D08B5B',
  hair: { style: 'bob', color: '#F59797' },
  sunglasses: '#252C2F',
  top: { style: 'sweater', color: ['#E6E6E6', '#BFC1CA'] },
};

/** A man in a suit shows a little avatar on the palm of his hand. */
export function ShowingAvatar({ id, url }: DrawingInputs) {
  // The clip keeps x 0 to 16 from y 10 down. Its lower edge sags from 29.3 to 30.5 in the middle,
  // just above the wrist at 31.5.
  return (
    <>
      <Figure person={MAN} pose={SHOWING} />
      <ClipPath id={id('bust')}>
        <Path d="M0 10h16v19.3q-8 2.4-16 0Z" />
      </ClipPath>
      <G clipPath={url('bust')}>
        <Figure person={AVATAR} pose={bust([7.5, 19.3], 8.4, 0.2)} />
      </G>
    </>
  );
}
