/*
 * Stacks a handle, a rim, the glass and its highlights around one shared centre. The handle is
 * painted first, so that the rim covers the place where they join.
 */
import { Circle, G, Path } from 'react-native-svg';

import { arc, type Point } from '@/illustrations/outlines';

const LENS: Point = [60, 54];
const [CX, CY] = LENS;
const RED = '#F1595F';
const RED_SHADE = '#A93C41';

/** A red magnifying glass on a faint blob; 135 × 128. */
export function RedMagnifier() {
  // The handle is written level with the centre, at y 54, and then turned by 45 degrees around it.
  // It starts at x 86, inside the rim's edge at 88.5, so no gap shows. The highlights stay outside
  // the group and don't turn with it.
  return (
    <>
      <Path
        d="M3 70C-1 44 16 28 34 14C52 0 80-3 100 9c17 10 18 28 27 44c11 20 7 44-14 56c-15 8-30 7-46 14C38 134 8 102 3 70Z"
        fill={RED}
        fillOpacity={0.12}
      />
      <G transform={`rotate(45 ${CX} ${CY})`}>
        <Path d="M86 54h12" stroke={RED_SHADE} strokeWidth={6.5} />
        <Path d="M99 54h22" stroke={RED_SHADE} strokeWidth={11} />
        <Path d="M98.5 52.6h22.5" stroke={RED} strokeWidth={8.2} />
      </G>
      <Circle cx={CX} cy={CY} r={28.5} fill={RED} />
      <Circle cx={CX} cy={CY} r={22} fill="#97C3E8" stroke={RED_SHADE} strokeWidth={2} />
      <Circle cx={CX - 1.6} cy={CY - 1.6} r={18.7} fill="#CEE3F6" />
      <Path d={arc(LENS, 25.7, 195, 255)} stroke="#F7A6A3" strokeWidth={2.2} />
      <Path d={arc(LENS, 15, 205, 258) + arc(LENS, 15, 182, 184)} stroke="#F2F6FC" strokeWidth={3.6} />
    </>
  );
}
