import { use } from 'react';

import { DarkTheme, LightTheme, ThemeType } from './quizColors';
import { QuizThemeContext } from './QuizThemeContext';

export function useQuizTheme() {
  const { theme, setTheme } = use(QuizThemeContext);
  const isDark = theme === ThemeType.Dark;
  return { theme, setTheme, isDark, colors: isDark ? DarkTheme : LightTheme };
}
