import { Path } from 'react-native-svg';

import { disc, type Point } from '@/illustrations/outlines';

import { triangle } from './triangle';

const COLORS = ['#F6327D', '#BE8BC6', '#FA9500', '#F6327D', '#FF2F2E', '#05C5DD'];

/** Steps that never repeat spread the pieces evenly, without rows or heaps. */
function piece(index: number) {
  const at: Point = [
    Math.round(4 + ((index * 0.7549) % 1) * 260),
    Math.round(4 + ((index * 0.5698) % 1) * 169),
  ];
  return index % 5 < 3 ? disc(at, 2 + (index % 3) / 2) : triangle(at, 3 + (index % 3));
}

/** A layer to lay over a certificate. */
export function CertificateConfetti() {
  return (
    <>
      {COLORS.map((color, group) => (
        <Path
          key={group}
          d={Array.from({ length: 10 }, (_, index) => piece(group * 10 + index + 1)).join('')}
          fill={color}
          opacity={0.5}
        />
      ))}
      <Path d="M21.5 64.5q3 1 2 4M136.5 34.5q-3 1-2 4" stroke="#00C7DD" strokeWidth={1.6} />
    </>
  );
}
