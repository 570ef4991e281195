import { readFileSync } from 'node:fs';

const ROOT = new URL('../../', import.meta.url);
const FONTS = { Lettering: '700Bold', Reading: '400Regular' };

const fontFace = Object.entries(FONTS)
  .map(([family, weight]) => {
    const file = new URL(
      `node_modules/@expo-google-fonts/nunito-sans/${weight}/NunitoSans_${weight}.ttf`,
      ROOT,
    );
    return `@font-face { font-family: ${family}; src: url(data:font/ttf;base64,${readFileSync(file, 'base64')}) }`;
  })
  .join('');

/** A drawing at a size in pixels, with the fonts inside: a picture can't fetch them. */
export const svgOf = ({ size, shapes }, width, height) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${size.join(' ')}">
      <style>${fontFace}</style>${shapes.join('')}</svg>`;
