import { StyleSheet, View } from 'react-native';

import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';

import { AnimatedTouchable } from './AnimatedTouchable';
import { ThemeType } from './quizColors';
import { QuizText } from './QuizText';
import { useQuizTheme } from './useQuizTheme';

const BUTTONS = [
  { themeType: ThemeType.Dark, title: 'darkMode', svg: 'moon' },
  { themeType: ThemeType.Light, title: 'lightMode', svg: 'sun' },
] as const;

export function QuizThemeSwitch() {
  const { theme, setTheme, colors } = useQuizTheme();
  return (
    <View role="radiogroup" style={styles.row}>
      {BUTTONS.map(({ themeType, title, svg }) => (
        <AnimatedTouchable
          key={themeType}
          role="radio"
          aria-checked={themeType === theme}
          containerStyle={[styles.button, { backgroundColor: colors.background }]}
          onPress={() => setTheme(themeType)}
        >
          <IllustrationRenderer
            source={themeType === theme ? 'checked' : svg}
            testID={themeType === theme ? `svg-${theme}` : undefined}
            fill={colors.buttonBackground}
            containerStyle={styles.drawing}
          />
          <QuizText style={styles.title}>{texts().theme[title]}</QuizText>
        </AnimatedTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: 16 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 48,
    paddingHorizontal: 8,
    borderRadius: 14,
  },
  drawing: { width: 22, alignItems: 'center' },
  title: { flexShrink: 1 },
});
