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

/** Who publishes an artifact, in two lines: some cards show it only 60 wide. */
const source = (file, [first, second], symbol, colour) => {
  const line = (words, y) => text(words, 32, y, 15, NAVY, undefined, 'start');
  return [
    `${ASSETS}/img/sources/${file}.png`,
    { size: [96, 36], shapes: [icon(symbol, 14, 18, 27, colour), line(first, 15), line(second, 31)] },
  ];
};

export const partnerLogos = Object.fromEntries([
  card('Udemy', 'monitor-play-fill', '#2b86de', '#e3f1fd'),
  card('Gamelearn', 'game-controller-fill', '#e8603c', '#feece4'),
  card('Vado', 'lightbulb-filament-fill', '#179c94', '#e0f5f1'),
  tile('field-journal', 'The Field Journal', 'newspaper-fill', WHITE),
  tile('water-institute', 'Water Institute', 'drop-fill', '#123a73'),
  tile('safety-council', 'Safety Council', 'shield-check-fill', NAVY),
  source('journal', ['The Field', 'Journal'], 'newspaper-fill', '#c2417f'),
  source('water', ['Water', 'Institute'], 'drop-fill', '#2b86de'),
  source('safety', ['Safety', 'Council'], 'shield-check-fill', '#e8603c'),
]);
