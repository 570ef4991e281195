// Partners and clients are named in plain letters: their marks are their own.
import { box, ground, NAVY, WHITE } from './shapes.mjs';

const words = (text, size) =>
  `<text x="50%" y="50%" dy="0.35em" text-anchor="middle" font-family="Lettering" font-size="${size}" fill="${NAVY}">${text}</text>`;

const partner = (name) => ({
  size: [120, 50],
  shapes: [ground(WHITE), words(name, name.length > 10 ? 16 : 20)],
});

/** On a white label, because sign-in pages are light in some editions and dark in others. */
const client = (name, width, height) => ({
  size: [width, height],
  shapes: [box(0, 0, width, height, height / 2, WHITE), words(name, height / 2)],
});

export const lettering = {
  'images/moocBigThink.png': partner('Big Think'),
  'images/moocUdemy.png': partner('Udemy'),
  'images/moocRosettaStone.jpg': partner('Rosetta Stone'),
  'images/moocHmm.jpg': partner('HMM'),
  'images/moocGamelearn.jpg': partner('Gamelearn'),
  'images/moocCultureWizard.jpg': partner('CultureWizard'),
  'images/edx.png': partner('edX'),
  'images/logoNivinel2.png': client('Nivinel', 160, 50),
  'clients/dohefe/dohefeBankLogo.png': client('Dohefe Bank', 120, 30),
};
