import { AppText, type AppTextProps, TextType } from '@/components/text/AppText';

import { useQuizTheme } from './useQuizTheme';

/** A text in the colour of the player's theme; small unless told otherwise. */
export function QuizText({ type = TextType.SNORMAL, style, ...props }: AppTextProps) {
  const { colors } = useQuizTheme();
  return <AppText {...props} type={type} style={[{ color: colors.textColor }, style]} />;
}
