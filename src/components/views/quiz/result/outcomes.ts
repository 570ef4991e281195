import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** How each of the three things that can become of a question is shown. */
export function outcomes() {
  const { correct, wrong, skipped } = texts().activity.quiz;
  const { SUCCESS, ALERT, WARNING } = CurrentTheme.Theme;
  return {
    right: { glyph: AppImages.correctSVG2, color: SUCCESS, word: correct },
    wrong: { glyph: AppImages.wrongSVG2, color: ALERT, word: wrong },
    skipped: { glyph: AppImages.skippedFill2, color: WARNING, word: skipped },
  };
}
