import { RoundButton } from '@/components/views/quizservice/look/RoundButton';
import { texts } from '@/language/texts';

export function QuizInfoButton({ onClick }: { onClick: () => void }) {
  return (
    <RoundButton
      drawing="info"
      uniqueKey="info"
      label={texts().quizRevamp.instructions.title}
      onPress={onClick}
    />
  );
}
