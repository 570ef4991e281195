import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { PathRow } from '@/components/views/journeys/items/PathRow';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The end of a completed journey's path, while its survey is open. */
export function PostJourneySurveyCard({ onPressSurvey }: { onPressSurvey: () => void }) {
  const { postJourneySurveyText, takeYourSurvey } = texts().journey;
  return (
    <PathRow state="notStarted" headHeight={HEIGHT}>
      <View style={styles.card}>
        <AppText type={TextType.SEMIBOLD} style={styles.question}>
          {postJourneySurveyText}
        </AppText>
        <AppButton
          buttonNeutral
          title={takeYourSurvey}
          textType={TextType.SSEMIBOLD}
          containerStyle={styles.button}
          onPress={onPressSurvey}
        />
      </View>
    </PathRow>
  );
}

const HEIGHT = 118;

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    minHeight: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 6,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  question: { textAlign: 'center' },
  button: { minWidth: 150, minHeight: 32 },
});
