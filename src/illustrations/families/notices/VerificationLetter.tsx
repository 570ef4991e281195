/*
 * Draws an envelope with a card rising out of it, a green tick and lettering on the card, and a
 * speech bubble at the upper left. All coordinates are fixed, and the layers depend on being
 * painted from back to front.
 */
import { Circle, G, Path } from 'react-native-svg';

/** VERIFICATION, each letter from its upper left corner and 8 high. */
const LETTERING =
  'M89 44l2.8 8l2.8-8M102 44h-4.5v8h4.5M97.5 48h4M105 52v-8h2.5a2.2 2.2 0 0 1 0 4.5H105m2.5 0l2.5 3.5M113 44v8' +
  'M116.5 52v-8h4.5M116.5 48h4M124 44v8M133 45a3.7 4 0 1 0 0 6M135.5 52l3-8l3 8M136.6 49.5h3.8' +
  'M142.5 44h5.5M145.2 44v8M151 44v8M154 48a3.4 4 0 1 0 6.8 0a3.4 4 0 1 0-6.8 0M163.8 52v-8l5.2 8v-8';

/** A card with a tick stands in an open envelope. */
export function VerificationLetter() {
  // The card is not clipped; its lower edge is cut to the V of the pink triangle behind it. At x
  // 80 that V has reached 74 + 15 * 48 / 64 = 85.25, which is where the card's side ends. The
  // front flap must follow the card, since it covers the point at y 122.
  return (
    <>
      <Path
        d="M0 76C-2 40 24 10 66 2c40-8 62 12 98 12c44 0 82 20 81 66c-1 50-46 82-112 84C60 166 3 134 0 76Z"
        fill="#E0DEFC"
        fillOpacity={0.3}
      />
      <Path
        d="M4 100C60 60 150 150 244 70M14 122C70 84 160 168 238 104M6 56C70 90 160 20 236 48M40 146c50-30 110 30 176-10"
        stroke="#fff"
        strokeWidth={2}
        opacity={0.25}
      />
      <G stroke="#000" strokeWidth={0.25}>
        <Path d="M65 74l59-52q5-4 10 0l59 52v72q0 5-5 5H70q-5 0-5-5Z" fill="#ECB7CE" />
        <Path d="M65 74h128l-64 48Z" fill="#FFA1C0" />
        <Path d="M84 32h90q4 0 4 4v49.3L129 122L80 85.3V36q0-4 4-4Z" fill="#fff" />
        <Path d="M66.5 149.5L123 109q6-4 12 0l56.5 40.5q-1.5 1.5-3.5 1.5H70q-2 0-3.5-1.5Z" fill="#FFA1C0" />
      </G>
      <Circle cx={129} cy={80} r={19} fill="#3AB876" />
      <Path d="M120 80.5l6.5 6.5l12-13" stroke="#fff" strokeWidth={4.5} />
      <Path d={LETTERING} stroke="#717171" strokeWidth={1.4} />
      <Path d="M35 16h32q9 0 9 9v10q0 7-6 8.5l2 9.5l-12-9H35q-9 0-9-9V25q0-9 9-9Z" fill="#E06F6B" />
      <Path d="M40 30h.1M51 30h.1M62 30h.1" stroke="#fff" strokeWidth={6} />
    </>
  );
}
