import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import type { Family } from '@/illustrations/Drawing';
import { anglesAround, arc, disc, gear, pointAt } from '@/illustrations/outlines';

const NAVY = '#03053e';
const VIOLET = '#7914aa';
const PINK = '#f71566';
const PINK_SHADE = '#b2148a';
const MIST = '#e7ecf9';
const SKIN = '#f4caab';
const SKIN_SHADE = '#efbc90';

const UPDATE_LETTERS = [
  'M52.7 81.8v3a1.45 1.45 0 0 0 2.9 0v-3',
  'M57.7 86.3v-4.5h1.4a1.35 1.35 0 0 1 0 2.7h-1.4',
  'M62.2 81.8h1a2.1 2.25 0 0 1 0 4.5h-1Z',
  'M66.7 86.3l1.75-4.5l1.75 4.5M67.3 85h2.3',
  'M71.2 81.8h3.3M72.85 81.8v4.5',
  'M79 81.8h-2.7v4.5H79M76.3 84h2.3',
];

export const notices = {
  updateVIEW: {
    canvas: [130.772, 126.002],
    size: 'fitted',
    shapes: () => (
      <>
        <Path d={gear([98.7, 91], 30.5, 10) + gear([116.4, 28.7], 14, 8)} fill={PINK} fillRule="evenodd" />
        <Path d={disc([98.7, 91], 14)} stroke={PINK_SHADE} strokeWidth={5} />
        <Path d={disc([116.4, 28.7], 6.4)} stroke={PINK_SHADE} strokeWidth={2.3} />
        <UpdatingPhone />
        <WomanReaching />
        <Path
          d="M8.6 .6H33.7a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8H26l-4.8 4.8l-4.8-4.8H8.6a8 8 0 0 1-8-8v-16a8 8 0 0 1 8-8Z"
          fill={MIST}
          stroke="#fff"
          strokeWidth={1.2}
        />
        <Path d={gear([21.2, 16.6], 9.5, 8)} fill={PINK} fillRule="evenodd" />
      </>
    ),
  },

  /** A golden bell, ringing. */
  bellSvg: {
    canvas: [176, 167],
    size: 'fixed',
    shapes: () => (
      <>
        <G fill="#ED1C24">
          <Circle cx={88} cy={85} r={78} opacity={0.2} />
          <Circle cx={88} cy={85} r={62} opacity={0.2} />
          <Circle cx={13} cy={26} r={6} opacity={0.3} />
          <Circle cx={168} cy={40} r={4.5} opacity={0.2} />
          <Circle cx={160} cy={143} r={7} opacity={0.3} />
        </G>
        <G transform="rotate(16 88 85)">
          <Circle cx={88} cy={42} r={5.5} stroke="#F7931E" strokeWidth={4.5} />
          <Circle cx={88} cy={120} r={11} fill="#F7931E" />
          <Path d="M77 120a11 11 0 0 1 22 0q-11 6-22 0Z" fill="#000" opacity={0.2} />
          <Path
            d="M88 46c-17 0-28 12.5-28 29c0 17-3 25-10 33h76c-7-8-10-16-10-33c0-16.5-11-29-28-29Z"
            fill="#F5C206"
          />
          <Path
            d="M92 46.2C107 48 116 59.5 116 75c0 17 3 25 10 33h-18c-3-9-4-18-4-32c0-13-3-24-12-29.8Z"
            fill="#F7931E"
          />
          <Path d="M54.5 102.5h67q2 2.8 4.5 5.5H50q2.5-2.7 4.5-5.5Z" fill="#000" opacity={0.2} />
          <Rect x={45} y={105} width={86} height={12} rx={6} fill="#FFC23B" />
          <Path d="M110 105h15a6 6 0 0 1 0 12h-15q3-6 0-12Z" fill="#F7931E" />
          <Path d="M68.5 77c0-10 4-17 11-20.5M68.2 85v1" stroke="#FFECB6" strokeWidth={4} />
          <Path d="M53 109.5h18" stroke="#FFECB6" strokeWidth={2.5} />
          <Path
            d={arc([88, 76], 38, 186, 228) + arc([88, 76], 47, 194, 220)}
            stroke="#fff"
            strokeWidth={3.5}
          />
        </G>
      </>
    ),
  },

  warningTriangle: {
    canvas: [57, 51],
    size: 'fixed',
    shapes: () => (
      <Path
        d={
          'M23.3 3a6 6 0 0 1 10.4 0L56.2 42a6 6 0 0 1-5.2 9H6a6 6 0 0 1-5.2-9Z' +
          'M25.4 17.2a3.1 3.1 0 0 1 6.2 0l-.7 13.6a2.4 2.4 0 0 1-4.8 0Z' +
          disc([28.5, 40.3], 3.2)
        }
        fill="#DA3832"
        fillRule="evenodd"
      />
    ),
  },
} satisfies Family;

function UpdatingPhone() {
  return (
    <G>
      <Rect x={32.9} y={13.9} width={65.8} height={111.7} rx={8} fill={NAVY} />
      <Rect x={36.6} y={20.9} width={58.4} height={95.1} rx={2.5} fill={MIST} />
      <Path d="M60.8 17.5h10M58.8 120.8h14" stroke={MIST} strokeWidth={1.1} opacity={0.5} />
      {anglesAround(12, -15).map((angle, index) => (
        <Path
          key={angle}
          d={disc(pointAt([65.8, 55.3], 14.4, angle), 2.55)}
          fill={VIOLET}
          opacity={index < 3 ? 0.49 : 1}
        />
      ))}
      <Path d={UPDATE_LETTERS.join('')} stroke={VIOLET} strokeWidth={0.9} />
      <Rect x={42.5} y={94.3} width={46.5} height={6.2} rx={3.1} fill="#fff" />
      <Rect x={43.6} y={95.3} width={34.4} height={4.2} rx={2.1} fill={VIOLET} />
    </G>
  );
}

function WomanReaching() {
  return (
    <G>
      <Path d="M33 71.5l10.5.8" stroke={SKIN_SHADE} strokeWidth={3} />
      <Path
        d="M42.5 70.6c1.5-1.3 3-1.5 4.5-1.3l2.7-.9c.9-.1 1.1.9.3 1.3l-2 .9c.5 1.8-1.5 4.2-5.5 3.2Z"
        fill={SKIN_SHADE}
      />
      <Path d="M24.5 60.5l6 10.2l6.5 1" stroke="#f77c77" strokeWidth={5.2} />

      <Path
        d="M20.5 39.3c-5.5 0-7.8 4-8 8.5c-.2 4.5-3.5 7.5-3 12.5c.4 4 4 6 8 5l8-7c2.5-3 2-7 1.7-11.5c-.3-4.5-2.7-7.5-6.7-7.5Z"
        fill={NAVY}
      />
      <Path d="M20.8 51v6.5" stroke={SKIN_SHADE} strokeWidth={3.6} />

      <Path d="M14 116v5.5M26.3 116v5.5" stroke={SKIN_SHADE} strokeWidth={2.8} />
      <Path d="M18 79h8.6c2.2 8 3 15 2.7 21l-.7 18h-4.7l-1.4-18Z" fill="#0f24a4" />
      <Path d="M14.2 79h10.3l-4 21l-4.1 18h-4.8l1.6-19c-.6-8-.6-14 1-20Z" fill="#435ac2" />
      <Path
        d="M12.2 121h3.6c1 1.2 4.4 1.8 4.4 3.6q0 .9-.9.9h-7.5ZM24.5 121h3.6c1 1.2 4.4 1.8 4.4 3.6q0 .9-.9.9h-7.5Z"
        fill="#fff"
        stroke={NAVY}
        strokeWidth={0.6}
      />

      <Path
        d="M18.6 56.2q2.4 2.6 4.6.2c3 .8 4.3 3.6 4.5 7.6c.1 3-1.5 6-1.5 9l1 7.5q-7 2-13.6 0l1.4-8l-1.3-11c-.2-3 1.9-4.7 4.9-5.3Z"
        fill="#fe958f"
      />
      <Path d="M27.7 64c.1 3-1.5 6-1.5 9l1 7.5l-3.4.7c.3-6-.3-11 3.9-17.2Z" fill="#f77c77" />
      <Path d="M9 78.5l-.4 4" stroke={SKIN} strokeWidth={2.6} />
      <Ellipse cx={8.6} cy={84} rx={1.8} ry={2.6} fill={SKIN} />
      <Path d="M15.5 60.2l-5.5 10l-.8 7" stroke="#fe958f" strokeWidth={4.8} />

      <Path
        d="M17.2 44.5c1-2.5 7.5-3.5 9 .3c.3 1 .3 2 .4 2.7l.9 1.7l-1 .5c-.2 2.7-1.7 4.2-4 4.2c-3.8 0-6.3-4.4-5.3-9.4Z"
        fill={SKIN}
      />
      <Path
        d="M26.8 44.8c-1-5.5-9-7-12-2c-2.2 4-.3 9-1.8 13c-1 3-1.5 5.5.5 8c3.5-2 5.8-7 5.5-14l.7-3c2-.6 3.6-1.8 4.4-3.3q1 1.2 2.7 1.3Z"
        fill={NAVY}
      />
      <Circle cx={19.2} cy={48.3} r={1.2} fill={SKIN} />
      <Circle cx={24.3} cy={47.2} r={0.55} fill={NAVY} />
      <Circle cx={22} cy={49.4} r={1} fill="#fe958f" opacity={0.6} />
      <Path d="M23.2 50.7q.9 1.1 2.1.6" stroke={NAVY} strokeWidth={0.4} />
    </G>
  );
}
