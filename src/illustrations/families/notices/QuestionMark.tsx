/*
 * Draws a thick question mark with depth: six copies shifted to the right form its side, and the
 * unshifted face is painted over them.
 */
import { Circle, Ellipse, LinearGradient, Path, Stop } from 'react-native-svg';

import type { DrawingInputs } from '@/illustrations/Drawing';

const hookAt = (depth: number) => `M${48 + depth} 168c0-158 232-158 232 0c0 112-118 104-118 246`;

/** Copies of the face recede to the right, so close together that they make a solid side. */
const DEPTHS = [7, 14, 21, 28, 35, 42];

export function QuestionMark({ id, url }: DrawingInputs) {
  // The gradient uses canvas coordinates, so hook and dot share one run of colour. A gradient
  // fitted to the shape's box would fail on the dot's side, a flat line with no height.
  return (
    <>
      <LinearGradient id={id('side')} x1={0} y1={0} x2={349.8} y2={0} gradientUnits="userSpaceOnUse">
        <Stop offset={0} stopColor="#4F80E3" />
        <Stop offset={0.31} stopColor="#406AC7" />
        <Stop offset={0.73} stopColor="#2F50A7" />
        <Stop offset={0.96} stopColor="#29479C" />
      </LinearGradient>
      <Ellipse cx={238} cy={622} rx={142} ry={31} fill="#A8C4E5" opacity={0.4} />
      <Path d={DEPTHS.map(hookAt).join('')} stroke={url('side')} strokeWidth={92} />
      <Path d="M162 570h42" stroke={url('side')} strokeWidth={112} />
      <Path d={hookAt(0)} stroke="#5CA7FF" strokeWidth={92} />
      <Circle cx={162} cy={570} r={56} fill="#5CA7FF" />
    </>
  );
}
