import { StyleSheet, View } from 'react-native';

import { failureText, type LoadFailure } from '@/components/lists/loadFailure';
import { TextType } from '@/components/text/AppText';
import { IllustrationRenderer } from '@/illustrations/IllustrationRenderer';
import { texts } from '@/language/texts';

import { AnimatedButton, AnimatedButtonType } from './look/AnimatedButton';
import { QuizText } from './look/QuizText';
import { useQuizTheme } from './look/useQuizTheme';

interface Props {
  failure: LoadFailure;
  onRetry: () => void;
}

/** The kit's failed view is made for light pages alone. */
export function QuizFailedView({ failure, onRetry }: Props) {
  const { colors } = useQuizTheme();
  return (
    <View style={styles.view}>
      <IllustrationRenderer source="warning" fill={colors.iconColor} />
      <QuizText type={TextType.NORMAL} style={styles.text}>
        {failureText(failure)}
      </QuizText>
      <AnimatedButton
        type={AnimatedButtonType.Primary}
        title={texts().common.tryAgainText}
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  text: { maxWidth: 280, textAlign: 'center' },
});
