import { HtmlText } from '@/components/HtmlText/HtmlText';
import type { TextType } from '@/components/text/AppText';

import { useQuizTheme } from './useQuizTheme';

interface Props {
  html: string | null | undefined;
  type?: TextType;
  /** The theme's text colour by default. */
  color?: string;
  /** What it stands on: the theme's surface by default. */
  ground?: string;
}

/** An author's text, in the colours of the player's theme. */
export function QuizHtml({ html, type, color, ground }: Props) {
  const { colors } = useQuizTheme();
  return (
    <HtmlText
      html={html}
      type={type}
      textStyle={{ color: color ?? colors.textColor }}
      ground={ground ?? colors.background}
    />
  );
}
