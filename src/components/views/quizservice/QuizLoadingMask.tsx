import { AppLoader } from '@/components/motion/AppLoader';

import { QuizCommonStyles } from './look/QuizCommonStyles';
import { useQuizTheme } from './look/useQuizTheme';

export function QuizLoadingMask({ text }: { text: string }) {
  const { colors } = useQuizTheme();
  const { loadingMaskContainer, loadingMaskText } = QuizCommonStyles(colors);
  return (
    <AppLoader
      text={text}
      color={colors.textColor}
      style={loadingMaskContainer}
      textStyle={loadingMaskText}
    />
  );
}
