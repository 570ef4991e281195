/*
 * Shows a video window on the left and a person at a table on the right, in one small canvas. The
 * first figure is a bust cut off by a clip path, and the second is a whole body in the plain form
 * of Figure. The caller's id and url functions link the clip path to the group that uses it.
 */
import { Circle, ClipPath, G, Path, Rect } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';
import { bust } from '@/illustrations/figure/poses';

const PROCTOR: Person = {
  build: 'curvy',
  skin: '#FFBDA5',
  hair: { style: 'bob', color: '#013049' },
  glasses: '#013049',
  top: { style: 'jacket', color: ['#D6E7F3', '#b4cfe3'], under: '#F5859B' },
};

const CANDIDATE: Person = {
  build: 'slim',
  skin: '#FBBDA6',
  hair: { style: 'bun', color: '#2B2B2B' },
  top: { style: 'sweater', color: '#842263' },
  bottom: { style: 'trousers', color: '#FAE950' },
  shoes: { style: 'flat', color: '#995E58' },
};

/**
 * The wrists end at y 23 and 23.4, just above the table and where the laptop's foot is painted.
 * The arms name no elbows.
 */
const TYPING: Pose = {
  head: 6.4,
  neck: [55.5, 17],
  hips: [57, 29],
  turn: -0.7,
  arms: [{ wrist: [49, 23] }, { wrist: [50.5, 23.4] }],
  legs: [
    { knee: [48, 30], ankle: [47, 40] },
    { knee: [49.5, 31], ankle: [51, 40.2] },
  ],
};

/** A proctor in a video call's window, and the candidate at her laptop. */
export function WatchedOverVideo({ id, url }: DrawingInputs) {
  // Both id and url must be given the same name, or the bust loses its clip. The clip ends at 6.1
  // + 30.2 = 36.3, the window's own lower edge, so the shoulders stop there. The blank face
  // follows the spread, so it wins over one from bust. Laptop and cup stand at y 24.4, the upper
  // edge of the table's stroke (24.8 less half of 0.8).
  return (
    <>
      <ClipPath id={id('window')}>
        <Rect x={13} y={6.1} width={28.3} height={30.2} />
      </ClipPath>
      <Rect x={0.7} width={53.8} height={36.3} rx={1} fill="#ECECEC" />
      <G clipPath={url('window')}>
        <Figure person={PROCTOR} pose={{ ...bust([27, 16], 15), face: 'blank' }} />
      </G>
      <Path d="M.7 0h53.8v2.4H.7Z" fill="#842263" />
      <Circle cx={2.6} cy={1.2} r={0.9} fill="#F5859B" />
      <Circle cx={5.6} cy={1.2} r={0.9} fill="#fff" />
      <Circle cx={8.5} cy={1.2} r={0.9} fill="#FFF98E" />
      <Path d="M57 32v7M53.5 40.5l3.5-1.5l3.5 1.5" stroke="#A39A92" />
      <Path d="M61 19l-.8 10q-.2 2.6-3 2.6H53" stroke="#655547" strokeWidth={2.2} />
      <Figure person={CANDIDATE} pose={TYPING} isPlain />
      <Path d="M41.5 18h7.5l1.3 5.6h2.2v.8h-9.5Z" fill="#4E4B67" />
      <Circle cx={46} cy={21} r={0.7} fill="#E8E7D0" />
      <Path d="M38.7 21.5l-.5-2M40 21.5l.4-2" stroke="#E38C31" strokeWidth={0.6} />
      <Path d="M38.2 21.4h2.3v3h-2.3Z" fill="#655547" />
      <Path d="M60.5 23.9h3" stroke="#628973" />
      <Path d="M60.8 22.9h2.5" stroke="#C790DF" />
      <Path d="M37.8 24.8h26M40 25l-1 14.5M62.5 25l1 14.5" stroke="#302720" strokeWidth={0.8} />
    </>
  );
}
