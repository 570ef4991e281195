import { HtmlText, type HtmlTextProps } from '@/components/HtmlText/HtmlText';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { faceFor } from './flashcardFonts';

interface Props extends Pick<HtmlTextProps, 'html' | 'bulletColor' | 'style'> {
  /** Both for text whose author named none. */
  color?: string;
  fontSize?: number;
}

/** HTML from the authoring tool, in the faces and sizes that its author chose. */
export function FlashcardHTMLView({ color = CurrentTheme.Theme.BLACK, fontSize = 14, ...props }: Props) {
  return (
    <HtmlText
      {...props}
      textStyle={{ color, fontSize }}
      faceFor={faceFor}
      allowFontScaling={false}
      keepsAuthorsSizes
      spansTakeParentColor
    />
  );
}
