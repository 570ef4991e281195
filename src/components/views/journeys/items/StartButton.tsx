import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { texts } from '@/language/texts';

interface Props {
  /** "Start" by default. */
  title?: string;
  isLocked: boolean;
  isOpening?: boolean;
  onPress: () => void;
}

/** The way into an item that hasn't been begun, across the foot of its card. */
export function StartButton({ title = texts().common.start, isLocked, isOpening, onPress }: Props) {
  return (
    <View style={styles.row}>
      <AppButton
        buttonNeutral
        title={title}
        textType={TextType.SSEMIBOLD}
        disabled={isLocked}
        showSpinner={isOpening}
        containerStyle={styles.button}
        onPress={onPress}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: {
    minHeight: Layout.MODULE_SECOND_ROW_HEIGHT_NOT_STARTED,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 5,
  },
  button: { minHeight: 30, minWidth: 100, paddingVertical: 2 },
});
