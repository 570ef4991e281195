import { type ReactNode, useEffect, useMemo, useState } from 'react';

import { AsyncStorageKeys } from '@/components/views/quizservice/AsyncStorageKeys';
import { AppConfig } from '@/core/AppConfig';
import { keyValueStore } from '@/platform/storage/keyValueStore';

import { ThemeType } from './quizColors';
import { QuizThemeContext } from './QuizThemeContext';

/** The learner's choice of light or dark. It stands around every activity, so it must not load the player. */
export function QuizThemeProvider({ children }: { children: ReactNode }) {
  const key = `${AsyncStorageKeys.QUIZ_THEME}-${AppConfig.getAppUser()?.userId}`;
  const [stored, setStored] = useState<ThemeType>(ThemeType.Light);
  // Apart from the stored one, so that a slow read can't undo it.
  const [picked, setPicked] = useState<ThemeType>();

  useEffect(() => {
    keyValueStore.get(key).then((value) => value === ThemeType.Dark && setStored(value), keepTheme);
  }, [key]);

  const choice = useMemo(
    () => ({
      theme: picked ?? stored,
      setTheme(theme: ThemeType) {
        setPicked(theme);
        keyValueStore.set(key, theme).catch(keepTheme);
      },
    }),
    [key, picked, stored],
  );

  return <QuizThemeContext value={choice}>{children}</QuizThemeContext>;
}

/** A store that fails costs no more than the choice for next time. */
function keepTheme() {}
