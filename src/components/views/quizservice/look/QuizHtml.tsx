import { HtmlText } from '@/components/HtmlText/HtmlText';
import type { TextType } from '@/components/text/AppText';

import { useQuizTheme } from './useQuizTheme';

interface Props {
  html: string | null | undefined;
  type?: TextType;
  /** The theme's text colour by default. */
  color?: string;
}

/** An author's text. Only its markup breaks lines, never the newlines of its source. */
export function QuizHtml({ html, type, color }: Props) {
  const { colors } = useQuizTheme();
  return (
    <HtmlText
      html={html?.replace(/\r?\n/g, ' ')}
      type={type}
      textStyle={{ color: color ?? colors.textColor }}
    />
  );
}
