import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { UnderHeader } from '@/components/views/activities/chrome/UnderHeader';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  activityName: string;
  hasFailed: boolean;
  onRetry: () => void;
  onBack: () => void;
}

/** Stands in the questions' place from the end of the time until the submission is accepted. */
export function TimeUpView({ activityName, hasFailed, onRetry, onBack }: Props) {
  const { activity, common } = texts();
  return (
    <UnderHeader activityName={activityName} onBack={onBack}>
      <View style={styles.page}>
        <Glyph name={AppImages.time2SVG} size={56} color={Theme.ALERT} />
        <AppText role="heading" aria-live="assertive" type={TextType.LBOLD} style={styles.text}>
          {activity.quiz.timeUp}
        </AppText>
        <View style={styles.outcome}>
          {hasFailed ? (
            <>
              <AppText role="alert" style={styles.text}>
                {common.alert.somethingWentWrong}
              </AppText>
              <AppButton buttonNeutral title={common.tryAgainText} onPress={onRetry} />
            </>
          ) : (
            <AppLoader text={activity.quiz.timeUpSubmit} style={styles.loader} />
          )}
        </View>
      </View>
    </UnderHeader>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { textAlign: 'center', color: Theme.TEXTCOLORFOUR },
  // The heading stays where it is when the loader gives way to the button.
  outcome: { minHeight: 96, alignItems: 'center', gap: 16 },
  loader: { ...CommonStyles.noFlex, backgroundColor: Theme.TRANSPARENT },
});
