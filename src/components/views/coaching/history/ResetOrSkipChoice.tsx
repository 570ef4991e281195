import { View } from 'react-native';

import { RadioButtonGroup } from '@/components/filters/RadioButtonGroup';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { SELECTED_ACTION } from '@/models/people/coachingRecords';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  selectedAction?: boolean;
  onSelect: (action: boolean) => void;
}

/** What becomes of the progress in a module that the reportee has begun already. */
export function ResetOrSkipChoice({ selectedAction, onSelect }: Props) {
  const { alreadyEnrolledMessage, resetTheCourse, skipTheCourse } = texts().coach;
  const choices = [
    { action: SELECTED_ACTION.RESET, text: resetTheCourse },
    { action: SELECTED_ACTION.SKIP, text: skipTheCourse },
  ].map(({ action, text }) => ({
    action,
    text,
    isSelected: action === selectedAction,
  }));
  return (
    <View style={styles.choice}>
      <AppText>{alreadyEnrolledMessage}</AppText>
      <RadioButtonGroup
        isRightSidedText
        radioButtonsData={choices}
        radioButtonColor={visibleOn(CurrentTheme.Theme.BACKGROUNDCOLOR, CurrentTheme.Theme.SUCCESS)}
        onChange={(items) => onSelect(!!items.find(({ isSelected }) => isSelected)?.action)}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  choice: { gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
});
