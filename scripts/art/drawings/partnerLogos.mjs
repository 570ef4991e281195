// The sandbox's partners: a plain symbol over the name, since their real marks are their own.
import { disc, ground, icon, NAVY, text, WHITE } from './shapes.mjs';

const ASSETS = '../sandbox/assets';

const card = (name, symbol, colour, tint) => [
  `${ASSETS}/brevantaassetspublic/ModuleCourseTypes/LearningPartners/Learning-Partners-${name}.png`,
  {
    size: [200, 100],
    shapes: [
      ground(tint),
      disc(100, 37, 21, colour),
      icon(symbol, 100, 37, 23, WHITE),
      text(name, 100, 82, 19, NAVY),
    ],
  },
];

/** Without a ground: the tile brings its own colour. */
const tile = (file, name, symbol, colour) => [
  `${ASSETS}/img/partners/${file}.png`,
  { size: [150, 75], shapes: [icon(symbol, 75, 27, 28, colour), text(name, 75, 60, 14, colour)] },
];

/** Who publishes an artifact: for a line of a white card. */
const source = (file, name, symbol, colour) => {
  const width = 36 + 8.6 * name.length;
  return [
    `${ASSETS}/img/sources/${file}.png`,
    {
      size: [width, 36],
      shapes: [icon(symbol, 14, 18, 26, colour), text(name, 16 + width / 2, 24, 16, NAVY)],
    },
  ];
};

export const partnerLogos = Object.fromEntries([
  card('Udemy', 'monitor-play-fill', '#2b86de', '#e3f1fd'),
  card('Gamelearn', 'game-controller-fill', '#e8603c', '#feece4'),
  card('Vado', 'lightbulb-filament-fill', '#179c94', '#e0f5f1'),
  tile('field-journal', 'The Field Journal', 'newspaper-fill', WHITE),
  tile('water-institute', 'Water Institute', 'drop-fill', '#123a73'),
  tile('safety-council', 'Safety Council', 'shield-check-fill', NAVY),
  source('journal', 'The Field Journal', 'newspaper-fill', '#c2417f'),
  source('water', 'Water Institute', 'drop-fill', '#2b86de'),
  source('safety', 'Safety Council', 'shield-check-fill', '#e8603c'),
]);
