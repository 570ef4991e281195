import { createContext } from 'react';

import { ThemeType } from './quizColors';

interface QuizThemeChoice {
  theme: ThemeType;
  setTheme: (theme: ThemeType) => void;
}

export const QuizThemeContext = createContext<QuizThemeChoice>({ theme: ThemeType.Light, setTheme() {} });
