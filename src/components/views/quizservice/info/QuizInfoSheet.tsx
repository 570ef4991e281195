import { ScrollView, StyleSheet, Switch, View } from 'react-native';

import type { ModalRef } from '@/components/dialogs/ModalBox';
import { TextType } from '@/components/text/AppText';
import { QuizInstructions } from '@/components/views/quizservice/instructions/QuizInstructions';
import { QuizBottomSheet } from '@/components/views/quizservice/look/QuizBottomSheet';
import { ThemeType } from '@/components/views/quizservice/look/quizColors';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import { texts } from '@/language/texts';

/** The instructions once more, and the switch between light and dark. */
export function QuizInfoSheet({ ref }: { ref: ModalRef }) {
  return (
    <QuizBottomSheet ref={ref} title={texts().quizRevamp.instructions.title} header={<DarkModeSwitch />}>
      <ScrollView>
        <QuizInstructions canAddScrollView={false} />
      </ScrollView>
    </QuizBottomSheet>
  );
}

function DarkModeSwitch() {
  const { colors, isDark, setTheme } = useQuizTheme();
  const label = texts().theme.darkMode;
  return (
    <View style={styles.row}>
      <QuizText aria-hidden type={TextType.SEMIBOLD} style={styles.label}>
        {label}
      </QuizText>
      <Switch
        aria-label={label}
        value={isDark}
        trackColor={{ true: colors.progressColor, false: colors.borderColor }}
        ios_backgroundColor={colors.borderColor}
        thumbColor={colors.iconColor}
        // The browser's switch has a colour of its own for the thumb while it is on.
        {...{ activeThumbColor: colors.iconColor }}
        onValueChange={(isOn) => setTheme(isOn ? ThemeType.Dark : ThemeType.Light)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexShrink: 1 },
});
