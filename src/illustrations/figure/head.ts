/*
 * Builds the layers of a head from back to front, with the hanging hair apart so that the body can
 * be painted between the two. Shapes are written for a face seen from the front, in hundredths of
 * a head, and `placers` shifts their points sideways to suggest a turn. Features and then glasses
 * come last, over skin and hair. Parts that somebody lacks become empty paths, which the figure
 * drops before painting.
 */
import { faceOf } from './faces';
import { type Layer, type Mapping, mapPath, oval, pair } from './geometry';
import { hairOf } from './hairStyles';
import type { Skeleton } from './skeleton';
import { mix, tones } from './tones';

const FACE =
  'M-37 -12C-38 -36 -22 -50 0 -50C22 -50 38 -36 37 -12C38 4 38 16 33 28C27 42 13 50 0 50C-13 50 -27 42 -33 28C-38 16 -38 4 -37 -12Z';
const BEARD =
  'M-37 0L-33 1C-31 14 -26 22 -18 23Q-9 17 0 20Q9 17 18 23C26 22 31 14 33 1L38 0C41 34 22 57 0 57C-22 57 -40 34 -37 0Z';
const LENSES = oval(-17, 2, 12.5, 11) + oval(17, 2, 12.5, 11);
const INK = '#2b2333';

/** From this height on the canvas, a head has room for a light in the eyes. */
const LARGE = 26;

/** Paths for the skull, and for what lies on the face and so moves aside as the head turns. */
function placers({ skull, look }: Skeleton) {
  // The shifts are worked out for a look to the right; for a look to the left, `side` mirrors the
  // result.
  const side = look < 0 ? -1 : 1;
  const turn = Math.abs(look);
  const onSkull: Mapping = ([x, y]) => skull([(x - 2 * turn) * side, y]);
  // The middle moves most and the edge on the far side not at all. At a full turn and eye level, x
  // 0 moves by 5 + 12 = 17, x -38 by 10 and x 38 by 0. Lower down the shift fades: at the chin, y
  // 50, the middle moves by 17 * 0.8 = 13.6.
  const onFace: Mapping = ([x, y]) => {
    // Kept within -1 and 1, because beyond the face's edge the squared term would turn negative
    // and pull points the other way.
    const across = Math.max(-1, Math.min(1, x / 38));
    const jaw = Math.max(0, y - 10) / 40;
    const shift =
      (5 - 5 * across + 12 * (1 - across ** 2)) * (1 - jaw * (across < 0 ? 0.2 - across * 0.6 : 0.2));
    // Above -34 only 0.3 of the shift applies, so the top of the fringe stays within the mass,
    // which hardly moves.
    return skull([(x + turn * shift * (y < -34 ? 0.3 : 1)) * side, y]);
  };
  return { turn, fixed: (d: string) => mapPath(d, onSkull), turned: (d: string) => mapPath(d, onFace) };
}

/** The hair that hangs behind the body. */
export function backHairLayers(skeleton: Skeleton): Layer[] {
  const { style, color } = skeleton.person.hair;
  const { fall } = hairOf(style);
  return fall ? [{ d: placers(skeleton).fixed(fall), color: tones(color)[0], isEdge: true }] : [];
}

export function headLayers(skeleton: Skeleton): Layer[] {
  const { person, head } = skeleton;
  const { turn, fixed, turned } = placers(skeleton);
  const hair = hairOf(person.hair.style);
  const [skin, skinShade] = tones(person.skin);
  const { color } = person.hair;
  // A single colour gets strands mixed with a little white; a pair brings its own second tone for
  // them.
  const [hairColor, strands] = typeof color === 'string' ? [color, mix(color, '#fff', 0.16)] : color;
  const ear = (x: number) => ({ whole: oval(x, 7, 7, 9.5), hollow: oval(x * 1.03, 7, 2.8, 4.8) });
  // The ear on the far side moves in as the head turns, to 39 - 0.4 * 8 = 35.8 at a turn of 0.4,
  // and is gone from 0.45.
  const ears = hair.coversEars ? [] : [ear(-39), ...(turn < 0.45 ? [ear(39 - turn * 8)] : [])];
  // The hair's shadow on the forehead: the fringe slightly narrowed, with its points above y 0
  // lowered by 4. It is painted before the fringe, so only the strip below the hairline shows.
  const lowered = mapPath(hair.fringe, ([x, y]) =>
    y < 0 && Math.abs(x) < 40 ? [x * 0.96, y + 4] : [x * 0.96, y],
  );

  // With hanging hair, the mass is no part of the outlined silhouette. Its plain colour still
  // keeps it in a plain figure.
  return [
    { d: fixed(hair.mass), color: hairColor, isEdge: !hair.fall, plainColor: hairColor },
    { d: turned(FACE), color: skin, isEdge: true },
    { d: turned(lowered), color: skinShade, opacity: 0.7 },
    { d: turned(person.beard ? BEARD : ''), color: person.beard ?? skin },
    { d: turned(hair.fringe), color: hairColor, plainColor: hairColor },
    { d: fixed(hair.strands ?? ''), color: strands, width: head * 0.03 },
    { d: turned(ears.map(({ whole }) => whole).join('')), color: skin },
    { d: turned(ears.map(({ hollow }) => hollow).join('')), color: skinShade },
    ...featureLayers(skeleton),
    ...glassesLayers(skeleton),
  ];
}

function featureLayers(skeleton: Skeleton): Layer[] {
  const { person, pose, head } = skeleton;
  if (pose.face === 'blank') return [];
  const { turn, turned } = placers(skeleton);
  const { brows, lids, mouth } = faceOf(pose.face ?? 'smile');
  const [skin, shade] = tones(person.skin);
  const { ink = INK } = person;
  const isLarge = head >= LARGE;
  // Line widths are in hundredths of a head, but thinner in proportion on a large one: a brow of
  // 3.2 is 0.64 wide on a head of 20, and about 1.39 on a head of 50.
  const line = (d: string, color: string, width: number): Layer => ({
    d: turned(d),
    color,
    width: (width * head) / (isLarge ? 115 : 100),
  });
  const fill = (d: string, color: string): Layer => ({ d: turned(d), color });

  // A beard replaces the blush on the cheeks with an opaque patch of skin around the mouth, which
  // has to come before the mouth. An open mouth is painted first, then its tongue, then its teeth.
  return [
    {
      ...fill(
        person.beard ? oval(0, 31, 15, 7.5) : pair(oval(24, 18, 7.5, 5.5)),
        person.beard ? skin : '#f2545b',
      ),
      opacity: person.beard ? 1 : 0.22,
    },
    line(`M${1 + turn} 7Q${7 + turn * 6} 17 -1 18.5`, mix(shade, '#8a3b2a', 0.2), 3),
    line(person.isOlder ? pair('M26 5L30 7M14 19Q18 22 19 26') + 'M-12 -23Q0 -25 12 -23' : '', shade, 2),
    line(brows, ink, 3.2),
    lids ? line(lids, ink, 3.4) : fill(pair(oval(16, 2, 3.9, 5)), ink),
    fill(isLarge && !lids ? oval(-17.2, 0.2, 1.3) + oval(14.8, 0.2, 1.3) : '', '#fff'),
    ...(typeof mouth === 'string'
      ? [line(mouth, person.ink ?? mix(shade, '#5c1420', 0.75), 3.2)]
      : [fill(mouth.open, '#8a2430'), fill(mouth.tongue, '#F27B7B'), fill(mouth.teeth ?? '', '#fff')]),
  ];
}

function glassesLayers(skeleton: Skeleton): Layer[] {
  const { glasses, sunglasses } = skeleton.person;
  // Sunglasses win if somebody has both. Only their lenses have a plain colour, so ordinary
  // glasses vanish from a plain figure.
  const color = sunglasses ?? glasses;
  if (!color) return [];
  const { turned } = placers(skeleton);
  return [
    {
      d: turned(LENSES),
      color: sunglasses ?? '#fff',
      opacity: sunglasses ? 0.92 : 0.2,
      plainColor: sunglasses,
    },
    { d: turned(`${LENSES}M-4.5 0Q0 -3 4.5 0${pair('M30 0L37 -2')}`), color, width: skeleton.head * 0.028 },
  ];
}
