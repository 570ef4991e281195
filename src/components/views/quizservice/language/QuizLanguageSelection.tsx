import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ModalBox } from '@/components/dialogs/ModalBox';
import { TextType } from '@/components/text/AppText';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';
import { AnimatedButton, AnimatedButtonType } from '@/components/views/quizservice/look/AnimatedButton';
import { QuizText } from '@/components/views/quizservice/look/QuizText';
import { useQuizTheme } from '@/components/views/quizservice/look/useQuizTheme';
import { quizBaseSliceActions, ViewType } from '@/components/views/quizservice/store/quizBaseSlice';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { triggerHapticFeedback } from '@/platform/device/triggerHapticFeedback';

import { LanguageRadioItem } from './LanguageRadioItem';

/** Offers the languages that both the quiz and the organisation have. Only its buttons close it. */
export function QuizLanguageSelection({ onBack }: { onBack: () => void }) {
  const { colors } = useQuizTheme();
  const { height } = useWindowDimensions();
  const { dispatch } = useQuizStore();
  const keys = useQuizState((state) => state.quizBaseState.availableLanguages);
  const options = ActivityUtils.getActivityAvailableLanguages(
    keys.map((contentLanguage) => ({ contentLanguage })),
  );
  const [choice, setChoice] = useState(options[0]?.id);
  const [outcome, setOutcome] = useState<'applied' | 'cancelled'>();

  function onClosed() {
    if (outcome !== 'applied') return onBack();
    dispatch(quizBaseSliceActions.updateQuizLanguage(choice));
    dispatch(quizBaseSliceActions.updateViewType(ViewType.InstructionView));
  }

  const { activity, quizRevamp, module, filter } = texts();
  const line = { borderColor: colors.secondaryBorderColor };
  const disableAnimatedTouchable = !PlatformUtils.isiOS();
  return (
    <ModalBox
      isOpen={!outcome}
      onClosed={onClosed}
      accessibilityLabel={activity.quiz.chooseYourLanguage}
      backButtonClose={false}
      backdropPressToClose={false}
      backdropOpacity={0}
      style={[styles.box, { backgroundColor: colors.background }]}
    >
      <View style={[styles.header, line]}>
        <QuizText role="heading" type={TextType.MEDIUM}>
          {activity.quiz.chooseYourLanguage}
        </QuizText>
      </View>
      <ScrollView bounces={false} style={{ maxHeight: (2 * height) / 3 }}>
        <View style={[styles.banner, line]}>
          <QuizText>{quizRevamp.selectLanguageMessage}</QuizText>
        </View>
        <View role="radiogroup">
          {options.map(({ id, label }) => (
            <LanguageRadioItem
              key={id}
              label={label}
              isSelected={id === choice}
              onSelect={() => {
                triggerHapticFeedback();
                setChoice(id);
              }}
            />
          ))}
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <AnimatedButton
          type={AnimatedButtonType.Secondary}
          title={module.cancelText}
          containerStyle={[styles.cancel, { borderColor: colors.buttonBackground }]}
          disableAnimatedTouchable={disableAnimatedTouchable}
          onPress={() => setOutcome('cancelled')}
        />
        <AnimatedButton
          type={AnimatedButtonType.Primary}
          title={filter.applyText}
          disableAnimatedTouchable={disableAnimatedTouchable}
          onPress={() => setOutcome('applied')}
        />
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  box: { width: '90%', maxWidth: 420, maxHeight: '90%', borderRadius: 16 },
  header: { padding: 16, borderBottomWidth: 1 },
  banner: { margin: 16, marginBottom: 8, padding: 12, borderWidth: 1, borderRadius: 9 },
  footer: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, padding: 16 },
  cancel: { borderWidth: 1, boxShadow: 'none' },
});
