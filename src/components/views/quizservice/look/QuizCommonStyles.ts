import type { QuizColors } from './quizColors';

export const QuizCommonStyles = (colors: QuizColors) => ({
  shadow: { boxShadow: `0 1px 3px ${colors.shadowColor}` },
  cardShadow: { boxShadow: `0 2px 6px ${colors.shadowColor}` },
  loadingMaskContainer: { backgroundColor: colors.background },
  loadingMaskText: { color: colors.textColor },
});
