// The faces of the practice organisation's colleagues, put together from a few features.
import { area, at, box, disc, ground, line } from './shapes.mjs';

const GROUNDS = ['#fbe3d2', '#d8e7f5', '#e3f0e4', '#efe6f6', '#fdf0cf', '#dfeeee'];
const SHIRTS = ['#2f7f86', '#24406b', '#a4477a', '#c8673d', '#4d6b3c', '#5f51b3', '#62717a', '#8c3b3b'];
const SKINS = ['#f3c9a6', '#c68a5e', '#8a5a3c', '#e6b088', '#a87048', '#6b4430', '#dba27c'];
const HAIRS = ['#2b2230', '#6b4a33', '#1d1a20', '#a5673f', '#3b2d26', '#8f8a8c', '#c9a15f'];

const FACE = 'M64 80Q64 46 96 46Q128 46 128 80Q128 126 96 126Q64 126 64 80Z';

/** What lies behind the head, and what lies over the forehead. */
const STYLES = [
  (hair) => ['', area('M62 86Q56 40 96 40Q136 40 130 86Q128 74 124 68Q98 74 72 66Q64 74 62 86Z', hair)],
  (hair) => [
    area('M50 140Q46 38 96 38Q146 38 142 140Q120 150 96 150Q72 150 50 140Z', hair),
    area('M62 92Q62 44 96 44Q130 44 130 92Q110 84 96 62Q82 84 62 92Z', hair),
  ],
  (hair) => [
    disc(96, 34, 17, hair),
    area('M62 84Q60 42 96 42Q132 42 130 84Q124 62 96 60Q68 62 62 84Z', hair),
  ],
  (hair) => [
    area('M52 112Q44 38 96 38Q148 38 140 112Q130 122 118 116L74 116Q62 122 52 112Z', hair),
    area('M62 84Q66 44 100 44Q130 46 130 84Q126 66 106 58Q84 74 62 84Z', hair),
  ],
  (hair) => [
    '',
    [
      [68, 62],
      [78, 48],
      [96, 42],
      [114, 48],
      [124, 62],
    ]
      .map(([x, y]) => disc(x, y, 14, hair))
      .join(''),
  ],
  (_hair, scarf) => [
    area('M48 150Q40 34 96 34Q152 34 144 150Q120 166 96 166Q72 166 48 150Z', scarf),
    `<path d="M52 96Q52 38 96 38Q140 38 140 96L126 96Q126 56 96 56Q66 56 66 96Z" fill="${scarf}"/>`,
  ],
];

const glasses = [83, 109]
  .map((x) => `<circle cx="${x}" cy="92" r="10" fill="none" stroke="#3b3f46" stroke-width="3"/>`)
  .join('');
const beard = (hair) =>
  area('M66 98Q68 126 96 128Q124 126 126 98Q120 104 112 102Q96 98 80 102Q72 104 66 98Z', hair);

/** The numbers have no common divisor, so that neighbours in a list look unlike. */
function portrait(number, { style, hasBeard = false }) {
  const [shirt, skin, hair] = [SHIRTS[(number * 3) % 8], SKINS[(number * 5) % 7], HAIRS[(number * 4) % 7]];
  const [behind, over] = STYLES[style](hair, SHIRTS[(number * 3 + 5) % 8]);
  return {
    size: [192, 192],
    density: 1,
    shapes: [
      ground(GROUNDS[number % 6]),
      behind,
      area('M26 194Q28 142 82 142L110 142Q164 142 166 194Z', shirt),
      box(82, 112, 28, 44, 14, skin),
      at(0, 0, {}, area(FACE, skin)),
      hasBeard ? beard(hair) : '',
      disc(83, 92, 3.5, '#2b2230'),
      disc(109, 92, 3.5, '#2b2230'),
      line('M87 107Q96 114 105 107', hasBeard ? '#ffffff' : '#2b2230', 3.5),
      over,
      number % 5 === 0 ? glasses : '',
    ],
  };
}

/** By number: which hair, and whether a beard. Who has no picture here shows initials. */
const MEN = [0, 0, 4];
const WOMEN = [1, 3, 2, 1, 3, 5, 1];

// The records' list alternates between women (odd) and men (even); every third colleague has no picture.
export const portraits = Object.fromEntries(
  Array.from({ length: 60 }, (_, index) => index + 1)
    .filter((number) => number % 3 !== 0)
    .map((number) => [
      `../sandbox/assets/img/people/${number}.png`,
      portrait(
        number,
        number % 2
          ? { style: WOMEN[Math.floor(number / 3) % 7] }
          : { style: MEN[Math.floor(number / 2) % 3], hasBeard: number % 8 === 0 },
      ),
    ]),
);

const AVATARS = 'brevantaassetspublic/user-profile-images/lxp_profile_avatars';

/** What a newcomer can choose from. */
export const avatars = Object.fromEntries(
  Array.from({ length: 69 }, (_, index) => [
    `../sandbox/assets/${AVATARS}/avataaars(${index + 1}).png`,
    portrait(101 + index, { style: index % STYLES.length, hasBeard: index % 12 === 4 }),
  ]),
);
