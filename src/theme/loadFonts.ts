import { registerFont } from '@/platform/text/registerFont';

import { type FaceName, fontFiles } from './fontFiles';
import { flashcardFaces, type FlashcardFamily, textFaces } from './fonts';
import { ICON_FONT_FAMILY } from './IconFontGlyphMap';

const LONGEST_WAIT_MS = 3000;

/** The edition's text faces and the icon font: all that the first screen needs. */
export const loadStartFonts = () => loadFaces([...Object.values(textFaces), ICON_FONT_FAMILY]);

export const loadFlashcardFonts = (families: FlashcardFamily[]) =>
  loadFaces(families.flatMap((family) => Object.values(flashcardFaces[family])));

/** Never rejects and never waits long: text in the system's font is better than no screen. */
function loadFaces(faces: FaceName[]): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, LONGEST_WAIT_MS);
    const loads = [...new Set(faces)].map(async (face) => registerFont(face, fontFiles[face]()));
    void Promise.allSettled(loads).then(() => {
      clearTimeout(timer);
      resolve();
    });
  });
}
