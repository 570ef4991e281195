/*
 * Draws a desk scene whose desk and chair colours come from the caller, while the man, vase and
 * laptop keep fixed ones. The figure is split over two Figure calls with one shared pose, so that
 * the arm can have darker sleeves and still meet the shoulder. The order of the elements carries
 * the depth: the vase, chair and desk legs lie behind the man, and the desk top and laptop in
 * front of him.
 */
import { Path } from 'react-native-svg';

import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { disc } from '@/illustrations/outlines';

import type { DeskColors } from './DeskColors';

const IRON = '#292423';
const GLASS = '#65c1cc';

const MAN: Person = {
  build: 'broad',
  skin: ['#e09980', '#cb8068'],
  hair: { style: 'short', color: '#334365' },
  top: { style: 'jacket', color: ['#283c50', '#1e3346'], under: '#f2f2f2' },
  bottom: { style: 'trousers', color: ['#283c50', '#14283c'] },
  shoes: { style: 'flat', color: '#14283c' },
};

/** In the jacket's own tones the hanging arm would be lost against it. */
const SLEEVE_IN_SHADE: Person = { ...MAN, top: { ...MAN.top, color: ['#1e3346', '#14283c'] } };

/**
 * There is one arm in this pose, and it is the one drawn separately from the listed body parts. A
 * second arm would also need its own name in one of the parts lists below.
 */
const SLUMPED: Pose = {
  head: 28,
  neck: [80, 44],
  hips: [40, 88],
  turn: 0.9,
  look: 0.25,
  tilt: 40,
  bow: -0.3,
  face: 'weary',
  arms: [{ elbow: [66, 79], wrist: [69, 109] }],
  legs: [
    { knee: [87, 100], ankle: [83, 156] },
    { knee: [92, 95], ankle: [103, 156] },
  ],
};

/** A man has let his head sink on the desk. */
export function SlumpedAtDesk({ desk, chair }: { desk: DeskColors; chair: string }) {
  // The desk top is a stroke 5.2 wide centred on y 56.2, so it spans 53.6 to 58.8. It comes after
  // the vase and the desk legs to cover the vase's foot, which ends at 53.8, and the tops of the
  // legs, which start at 58.
  return (
    <>
      <Path d="M9 164.4h201" stroke="#a3c1cc" strokeWidth={2.1} />
      <Vase />
      <Chair color={chair} />
      <Path d="M113 58h4.6l-8 105.5H107ZM177 58h4.6L192 163.5h-2.6Z" fill={desk.legs} />
      <Figure person={MAN} pose={SLUMPED} parts={['rightLeg', 'leftLeg', 'seat', 'torso', 'head']} />
      <Figure person={SLEEVE_IN_SHADE} pose={SLUMPED} parts={['leftArm']} />
      <Path d="M87.6 56.2h116" stroke={desk.top} strokeWidth={5.2} />
      <Laptop />
    </>
  );
}

function Vase() {
  return (
    <>
      <Path
        d="M181 35c-3-14 4-28 19-34c2 6 1 10-3 13l3 0c-1 5-4 8-8 9l3 1c-3 5-8 9-14 11ZM179 33c-7-2-13-8-15-17c8 1 14 8 15 17ZM178 24c-5-5-6-12-3-19c5 5 6 12 3 19Z"
        fill="#f2f2f2"
        stroke="#b8dae6"
        strokeWidth={0.7}
      />
      <Path
        d="M181 40q0-20 16-35M186 21l-1-7M186 21l7-1M190 13v-5M180 40q-2-12-13-21M180 38l-4-28"
        stroke="#b8dae6"
      />
      <Path d="M177 33.5h7q-1 5 2 11t-1 9.3h-9q-4-3.3-1-9.3t2-11Z" fill={GLASS} />
      <Path d="M182 33.5h2q-1 5 2 11t-1 9.3h-3q3-4 1-10t-1-10.3Z" fill="#71a6b3" />
    </>
  );
}

function Chair({ color }: { color: string }) {
  return (
    <>
      <Path d="M53.5 106v24" stroke="#93b5ba" strokeWidth={3.4} />
      <Path d="M53.5 126v22" stroke={IRON} strokeWidth={5.6} />
      <Path d="M33 156q3-6 20.5-8q17.5 2 20.5 8M53.5 148v9" stroke={IRON} strokeWidth={3.2} />
      <Path
        d={`M43 106h21l-3 5H46Z${disc([33, 160.3], 3.2)}${disc([53.5, 160.3], 3.2)}${disc([74, 160.3], 3.2)}`}
        fill={IRON}
      />
      <Path d="M33 160.3h.1M53.5 160.3h.1M74 160.3h.1" stroke="#93b5ba" strokeWidth={2.2} />
      <Path d="M5.5 16C12 42 12 66 17 90q3 12 14 12h44" stroke="#d18e30" strokeWidth={10} />
      <Path d="M4.5 14C11 40 10.5 66 16 89q3 11.5 15 11.5h44" stroke={color} strokeWidth={8} />
    </>
  );
}

/**
 * The keyboard line is centred on y 52.3 and 2.6 wide, so its lower edge is at 53.6, exactly the
 * upper edge of the desk top. Move the two together.
 */
function Laptop() {
  return (
    <>
      <Path d="M126 25h28q1.6 0 1.3 1.6L150.5 52h-31l4.8-25.6q.3-1.4 1.7-1.4Z" fill="#3c4d50" />
      <Path d="M126.3 27.2h26.5l-4.2 22.4H122Z" fill={GLASS} />
      <Path
        d="M129 31h12M128.5 34h20M128 37h17M127.4 40h20M126.8 43h15M126.2 46h9"
        stroke="#e6e6e6"
        strokeWidth={1.1}
      />
      <Path d="M116 52.3h33.5" stroke="#283346" strokeWidth={2.6} />
    </>
  );
}
