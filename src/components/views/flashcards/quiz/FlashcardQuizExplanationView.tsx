import { DynamicHeightModalView } from '@/components/dialogs/DynamicHeightModalView';
import type { ModalRef } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { FlashcardHTMLView } from '@/components/views/flashcards/cards/FlashcardHTMLView';
import { texts } from '@/language/texts';

interface Props {
  ref: ModalRef;
  explanation: string;
}

export function FlashcardQuizExplanationView({ ref, explanation }: Props) {
  const modalProps = { accessibilityLabel: texts().activity.quiz.explanation };
  return (
    <DynamicHeightModalView ref={ref} modalProps={modalProps}>
      <FlashcardHTMLView html={explanation} style={styles.text} />
    </DynamicHeightModalView>
  );
}

const styles = AppStyleSheet.create({
  text: { paddingHorizontal: 20, paddingBottom: 24 },
});
