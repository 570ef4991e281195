import { frame, jointBetween, type Layer, mapPath, written } from './geometry';
import { bones, type Joint, limb, shortened, widened } from './limb';
import type { Leg } from './Person';
import type { Side, Skeleton } from './skeleton';
import { mix, tones } from './tones';

/** In bones from the hip. */
const LENGTHS = { trousers: 1.98, cropped: 1.82, shorts: 0.72, skirt: 0 };

/** In hundredths of a head: the ankle is at 0 0, the toes point right, the floor is at 27. */
const SHOES = {
  flat: {
    foot: 'M-9.5 0C-10 -13 9 -13 10 -2L16 8L-12 10Z',
    upper: 'M-13 2Q0 9 12 0C22 9 34 11 46 14Q58 17 58 24L-15 24Q-18 12 -13 2Z',
    sole: 'M-15 23L58 23L57 27L10 27L4 25L4 27L-15 27Z',
  },
  sneaker: {
    foot: 'M-9.5 0C-10 -13 9 -13 10 -2L16 8L-12 10Z',
    upper: 'M-14 0Q-2 7 11 -3C22 6 32 9 44 11Q57 13 58 22L-17 22Q-19 10 -14 0Z',
    sole: 'M-17 20L58 20Q61 27 53 27L-14 27Q-19 27 -17 20Z',
  },
  heel: {
    foot: 'M-9.5 -1C-10 -13 8 -13 9.5 -3C13 4 22 13 34 19L20 23L-12 2Z',
    upper: 'M-12 -4C0 2 10 18 31 16Q46 20 48 27L20 27C10 26 4 14 -5 12L-7 27L-11 27C-11 14 -18 6 -12 -4Z',
    sole: '',
  },
};

function jointsOf({ hip, head, turn, legRadius, build }: Skeleton, leg: Leg, side: Side): Joint[] {
  const knee = leg.knee ?? jointBetween(hip(side), leg.ankle, head * 1.46, [turn || side - 0.5, -0.2]);
  return [
    [hip(side), legRadius * head],
    [knee, head * 0.185 * build.limbs],
    [leg.ankle, head * 0.095],
  ];
}

export function legLayers(skeleton: Skeleton, side: Side): Layer[] {
  const { person, pose, head } = skeleton;
  const leg = pose.legs?.[side];
  if (!leg || !person.bottom) return [];
  const { style, color } = person.bottom;
  const joints = jointsOf(skeleton, leg, side);
  const reach = LENGTHS[style];
  const bare = joints.map(([at, radius], index): Joint => [at, index ? radius : radius * 0.9]);
  return [
    ...(style === 'trousers' ? [] : limb(bare, person.skin)),
    ...shoeLayers(skeleton, leg, side),
    ...(reach ? limb(shortened(widened(joints, head * 0.04), reach), color) : []),
  ];
}

function shoeLayers({ person, head, turn }: Skeleton, leg: Leg, side: Side): Layer[] {
  const { style, color } = person.shoes ?? { style: 'flat', color: '#2b2333' };
  const { toes = Math.abs(turn) > 0.3 ? Math.sign(turn) : (side - 0.5) * 1.5, tiptoe = 0 } = leg;
  const { foot, upper, sole } = SHOES[style];
  const [lit, shade] = tones(color);
  const facing = toes < 0 ? -1 : 1;
  const shoe = frame(leg.ankle, tiptoe * facing, (facing * head) / 100, head / 100);
  const place = (d: string) => mapPath(d, ([x, y]) => shoe([x > 12 ? 12 + (x - 12) * Math.abs(toes) : x, y]));
  return [
    { d: place(foot), color: tones(person.skin)[0], isEdge: true },
    { d: place(upper), color: lit, isEdge: true },
    { d: place(sole), color: style === 'sneaker' ? mix(shade, '#e4e7ee', 0.85) : shade, isEdge: true },
  ];
}

/** What joins the legs to the top: the seat of the trousers, or the skirt. */
export function seatLayers(skeleton: Skeleton): Layer[] {
  const { person, pose, head, build, narrowing, trunk } = skeleton;
  if (!person.bottom) return [];
  const { style, color, belt } = person.bottom;
  const [lit, shade] = tones(color);
  const [waist, hip] = [build.waist, build.hips].map((half) => Math.round(half * narrowing * 100)) as [
    number,
    number,
  ];
  const [top, width] =
    style === 'skirt' ? [68, waist - 1] : [person.top.style === 'shirt' ? 82 : 88, (waist + hip) / 2];
  const seat = `M${-width} ${top}L${width} ${top}Q${hip} 90 ${hip} 100Q${hip / 2} 110 0 110Q${-hip / 2} 110 ${-hip} 100Q${-hip} 90 ${-width} ${top}Z`;
  const band = `M${-width} 82L${width} 82L${(width + hip) / 2} 90Q0 95 ${-(width + hip) / 2} 90Z`;
  const layers: Layer[] = [
    { d: mapPath(seat, trunk), color: lit, plainColor: lit },
    { d: mapPath(belt ? band : '', trunk), color: belt ?? lit },
  ];
  if (style !== 'skirt' || !pose.legs) return layers;

  const [first, second] = ([0, 1] as const).map((side) =>
    widened(shortened(jointsOf(skeleton, pose.legs![side], side), 0.9), head * 0.14),
  ) as [Joint[], Joint[]];
  const cloth = [first[0]!, second[0]!, second[1]!, first[1]!].map(([at]) => written(at));
  return [
    ...limb(second, [lit, shade]),
    { d: `M${cloth.join('L')}Z`, color: lit, plainColor: lit },
    { d: bones(first), color: lit, isEdge: true },
    ...layers,
  ];
}
