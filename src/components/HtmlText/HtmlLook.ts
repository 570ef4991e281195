import { createContext, type ReactNode } from 'react';
import type { TextStyle } from 'react-native';

import type { TextType } from '@/components/text/AppText';

/** How the caller wants its HTML drawn. Every block reads it from the context. */
export interface HtmlLook {
  /** Of ordinary text; headings and the author's sizes keep their proportion to it. */
  type?: TextType;
  /** Of ordinary text. What the HTML itself says goes before it. */
  textStyle?: Pick<TextStyle, 'color' | 'fontSize' | 'textAlign'>;
  /** The colour beneath it, where that may be dark. Authors write for white: what would vanish takes the text's colour. */
  ground?: string;
  /** As the organisation has set it, by default. */
  allowFontScaling?: boolean;
  /** The face for a `font-family` of the HTML. Without one, the text stays in the theme's font. */
  faceFor?: (family: string, isBold: boolean) => string | undefined;
  /** For text that was designed rather than written: "18px" is 18, whatever the size of ordinary text. */
  keepsAuthorsSizes?: boolean;
  /** Bullets are discs of this colour, in place of a letter of the text. */
  bulletColor?: string;
  renderPicture?: (picture: { url: string; alt?: string }) => ReactNode;
  /** For an embedded page, video or sound, which is else a link to its address. */
  renderFrame?: (url: string) => ReactNode;
}

export const HtmlLook = createContext<HtmlLook>({});
