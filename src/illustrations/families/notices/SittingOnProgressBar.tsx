/*
 * Draws a striped progress bar with a figure seated near its right end and a laptop before her.
 * The caller's `id` and `url` tie two gradients to their users: one colours the finished part of
 * the bar, the other is handed to the figure as cloth. Paint order does the layering, so the bar
 * comes first, then the figure, then the laptop over her hands.
 */
import { LinearGradient, Path, Rect, Stop } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';
import { Figure } from '@/illustrations/figure/Figure';
import type { Person, Pose } from '@/illustrations/figure/Person';

/**
 * A function, since the cloth is a gradient reference that exists only once `url` is passed in at
 * render.
 */
const womanIn = (cloth: string): Person => ({
  build: 'slim',
  skin: ['#ffc0a1', '#ff958a'],
  hair: { style: 'long', color: '#172b4d' },
  top: { style: 'tee', color: [cloth, '#c9147e'] },
  bottom: { style: 'cropped', color: ['#24405c', '#162839'] },
  shoes: { style: 'flat', color: '#162839' },
});

const TYPING: Pose = {
  head: 29,
  neck: [276, 38],
  hips: [280, 91],
  turn: -0.7,
  tilt: -8,
  face: 'absorbed',
  arms: [
    { wrist: [252, 77], hand: 'none' },
    { elbow: [286, 73], wrist: [262, 80], hand: 'flat' },
  ],
  legs: [
    { knee: [236, 96], ankle: [229, 138], tiptoe: 25 },
    { knee: [244, 108], ankle: [254, 153], tiptoe: 35 },
  ],
};

/**
 * Starts run from 8 + 0 * 14 = 8 to 8 + 7 * 14 = 106. Each stripe climbs from y 148 to 107, a
 * little past the coloured part's 145.7 and 108.7; the frame's stroke, painted later, hides the
 * excess.
 */
const STRIPES = Array.from({ length: 8 }, (_, index) => `M${8 + index * 14} 148l22-41`).join('');

/** A woman with a laptop waits on the end of a progress bar. */
export function SittingOnProgressBar({ id, url }: DrawingInputs) {
  // The `top` gradient is measured in drawing units, from the neck at y 38 to just above the hips
  // at 91, so shapes filled with it share one run of colour. The `progress` gradient is measured
  // on its own path's box.
  return (
    <>
      <LinearGradient id={id('progress')} x1={0} y1={0} x2={1} y2={1}>
        <Stop offset={0} stopColor="#fa1565" />
        <Stop offset={1} stopColor="#7314ad" />
      </LinearGradient>
      <LinearGradient id={id('top')} x1={0} y1={38} x2={0} y2={90} gradientUnits="userSpaceOnUse">
        <Stop offset={0} stopColor="#fa1565" />
        <Stop offset={1} stopColor="#7314ad" />
      </LinearGradient>
      <Rect y={98.7} width={315} height={57} rx={28.5} fill="#d6d2d2" />
      <Path d="M28.5 108.7h113l-20 37h-93a18.5 18.5 0 0 1 0-37Z" fill={url('progress')} />
      <Path d={STRIPES} stroke="#ebebeb" strokeWidth={2.6} strokeLinecap="butt" />
      <Rect x={5} y={103.7} width={305} height={47} rx={23.5} stroke="#ececec" strokeWidth={10} />
      <Figure person={womanIn(url('top'))} pose={TYPING} />
      <Path d="M229 85.5h31" stroke="#4c9aff" strokeWidth={3} />
      <Path d="M214 60h27l7 24.5h-27Z" fill="#deebff" stroke="#4c9aff" strokeWidth={2} />
      <Path d="M231 72h.1" stroke="#4c9aff" strokeWidth={5} />
    </>
  );
}
