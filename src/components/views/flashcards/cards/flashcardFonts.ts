import { FlashcardFontFamily, type FlashcardFamily, FontFamily } from '@/theme/fonts';

type Faces = { regular: string; bold: string; family?: FlashcardFamily };

const themes = (regular: keyof typeof FontFamily, bold: keyof typeof FontFamily = 'BOLD'): Faces => ({
  regular: FontFamily[regular],
  bold: FontFamily[bold],
});

function own(family: FlashcardFamily): Faces {
  const faces = FlashcardFontFamily[family];
  return { family, regular: 'REGULAR' in faces ? faces.REGULAR : faces.LIGHT, bold: faces.BOLD };
}

/**
 * By `font-family` as the authoring tool writes it, "sans-seriff" included. Any other family, such as
 * Arial, Georgia or Museo, is drawn in the theme's ordinary and bold faces.
 */
const FONTS = new Map<string, Faces>([
  ['Roboto,sans-serif', own('ROBOTO')],
  ['Oswald,sans-serif', own('OSWALD')],
  ['Montserrat,sans-serif', own('MONTSERRAT')],
  ['OpenSansCondensed,sans-serif', own('OPENSANSCONDENSED')],
  ['Lato,sans-seriff', own('LATO')],
  ['SourceSansPro,sans-seriff', own('SOURCESANSPRO')],
  ['Raleway,sans-seriff', own('RALEWAY')],
  ['SFUIText-Light', themes('THIN')],
  ['SFUIText-Regular', themes('NORMAL', 'MEDIUM')],
  ['SFUIText-Medium', themes('MEDIUM', 'SEMIBOLD')],
  ['SFUIText-Semibold', themes('SEMIBOLD')],
  ['SFUIText-Bold', themes('BOLD')],
  ['Custom-Light', themes('THIN')],
  ['Custom-Medium', themes('MEDIUM')],
  ['Custom-SemiBold', themes('SEMIBOLD')],
  ['Custom-Bold', themes('BOLD')],
]);

const bare = (text: string) => text.replace(/[\s'"]|&(quot|apos|#34|#39|#x27);/g, '');

export const faceFor = (family: string, isBold: boolean) =>
  FONTS.get(bare(family))?.[isBold ? 'bold' : 'regular'];

/** The families that must be loaded before this HTML shows. */
export function familiesIn(html: string): FlashcardFamily[] {
  const text = bare(html);
  return [...FONTS].flatMap(([name, { family }]) => (family && text.includes(name) ? [family] : []));
}
