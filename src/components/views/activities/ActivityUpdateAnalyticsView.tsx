import { StyleSheet, View } from 'react-native';

import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { accentOn, addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  canShow: boolean;
  isThisTheLastActivityToComplete?: boolean;
}

/** Covers a player while its closing save runs. */
export function ActivityUpdateAnalyticsView({ canShow, isThisTheLastActivityToComplete }: Props) {
  if (!canShow) return null;

  const { pleaseWaitText, calculatingCompletionPointsText } = texts().module;
  const bringsPoints = isThisTheLastActivityToComplete && ApplicationConfiguration.isLeaderboardAvailable();

  return (
    <View style={styles.mask}>
      <AppLoader color={accentOn(Theme.WHITE)} style={styles.spinner} />
      <AppText aria-live="polite" type={TextType.BOLD} style={styles.text}>
        {pleaseWaitText}
      </AppText>
      {bringsPoints ? <AppText style={styles.text}>{calculatingCompletionPointsText}</AppText> : null}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 32,
    backgroundColor: addAlphaToColor(Theme.WHITE, 0.9),
  },
  spinner: { ...CommonStyles.noFlex, marginBottom: 4, backgroundColor: Theme.TRANSPARENT },
  text: { textAlign: 'center', color: Theme.TEXTCOLOR },
});
