import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';

interface Props {
  isCompleted: boolean;
  /** While there is something to do. */
  title: string;
  /** For a screen reader, where several buttons read alike. */
  label?: string;
  onPress: () => void;
}

/** Leads on to a coaching or a module of it; a green sign once that is done. */
export const StatusButton = ({ isCompleted, title, label, onPress }: Props) => (
  <AppButton
    buttonNeutral
    title={isCompleted ? texts().common.completedText : title}
    textType={TextType.SSEMIBOLD}
    numberOfLines={2}
    aria-label={label && `${isCompleted ? texts().common.completedText : title}: ${label}`}
    disabled={isCompleted}
    containerStyle={[styles.button, isCompleted && styles.completed]}
    textStyle={isCompleted && styles.completedText}
    onPress={onPress}
  />
);

// The same in every edition.
const GREEN = '#3AB876';

const styles = AppStyleSheet.create({
  button: { minHeight: 36, paddingVertical: 6, paddingHorizontal: 16 },
  completed: { borderWidth: 1, borderColor: GREEN, backgroundColor: '#E7F6EE', boxShadow: 'none' },
  completedText: { color: GREEN },
});
