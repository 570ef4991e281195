/*
 * Layers a magnifying glass with a face, and a speech bubble with a cross over its upper right
 * edge. The handle goes down before the rim, which hides the joint, and the bubble's shadow lies
 * on the glass before the bubble itself.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { arc, disc, type Point } from '@/illustrations/outlines';

/**
 * Moves the circles, the arcs and the handle's pivot, but not the whole picture: the large shine,
 * the bubble with its shadow and the face have fixed coordinates and would stay behind.
 */
const LENS: Point = [107, 122];
const [CX, CY] = LENS;
const FACE = '#1340B2';

/** A magnifying glass has to say that it found nothing; 255 × 263. */
export function WorriedMagnifier() {
  // The handle's parts are centred on y 122, level with the lens, and the group then turns them by
  // 47 degrees. They start at x 172 and 176, inside the rim's edge at 180. The shadow's curve
  // repeats the rim's radius of 73 so that it ends exactly on the rim.
  return (
    <>
      <Path
        d="M14 160c-9-38 12-62 38-86c28-26 46-56 92-54c50 2 66 40 84 74c20 38 34 78 6 112c-24 29-60 22-96 32c-56 15-110-20-124-78ZM12 52C6 34 24 12 44 10s22 16 10 28S18 70 12 52Z"
        fill="#E8EFFF"
      />
      <Path d={disc([92, 10], 5) + disc([30, 226], 7) + disc([246, 112], 4.5)} fill="#A4BEFF" />
      <G transform={`rotate(47 ${CX} ${CY})`}>
        <Rect x={176} y={114} width={30} height={16} fill="#AAABAF" />
        <Rect x={172} y={110} width={15} height={24} rx={3} fill="#6A6D73" />
        <Rect x={197} y={107} width={82} height={30} rx={12} fill="#3F434B" />
        <Path d="M210 115h54" stroke="#6A6D73" strokeWidth={5} />
      </G>
      <Circle cx={CX} cy={CY} r={73} fill="#AAABAF" />
      <Circle cx={CX} cy={CY} r={61} fill="#93A9C9" />
      <Circle cx={CX + 2.5} cy={CY + 2.5} r={57.4} fill="#A4BEFF" />
      <Path
        d="M52.2 128A57.4 57.4 0 0 1 54.5 108L93 69.5a57.4 57.4 0 0 1 20-2.3Z"
        fill="#E8EFFF"
        opacity={0.64}
      />
      <Path d={arc(LENS, 51, 22, 58) + arc(LENS, 51, 69, 72)} stroke="#E8EFFF" strokeWidth={5} />
      <Path d="M137 55.5A73 73 0 0 1 176.5 99.5L160 92q-23 0-23-20Z" fill="#677691" opacity={0.5} />
      <Path
        d="M160 27h36q16 0 16 16v55l-15-11h-37q-16 0-16-16V43q0-16 16-16Z"
        fill="#fff"
        stroke="#D3E0FF"
        strokeWidth={2.5}
      />
      <Path d="M166 45l24 24m0-24l-24 24" stroke="#FC5343" strokeWidth={8} />
      <Path d={disc([89, 125], 6) + disc([127, 125], 6)} fill={FACE} />
      <Path d="M77 112q10-1 16-9M139 112q-10-1-16-9M98 149q10-3 20 0" stroke={FACE} strokeWidth={4.5} />
    </>
  );
}
