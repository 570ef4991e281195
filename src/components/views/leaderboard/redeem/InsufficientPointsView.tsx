import { StyleSheet, View } from 'react-native';

import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { PointsPanel } from './PointsPanel';
import { pointsText } from './pointsText';
import { CIRCLES_AND_SPARKS } from './redeemDesigns';

interface Props {
  availablePoints: number;
  redeemedPoints: number;
}

/** There is nothing to redeem yet. */
export function InsufficientPointsView({ availablePoints, redeemedPoints }: Props) {
  const { leaderBoard, common } = texts();
  return (
    <PointsPanel
      title={leaderBoard.collectPointsAndRedeem}
      illustration={IllustrationNames.sadHuman}
      sparkles={CIRCLES_AND_SPARKS}
      redeemedPoints={redeemedPoints}
      hint={
        <AppText type={TextType.XSNORMAL} style={styles.hint}>
          {leaderBoard.alert.insufficientPointsToRedeem}
        </AppText>
      }
    >
      <View style={styles.box}>
        <AppText type={TextType.SEMIBOLD} style={styles.available}>
          {`${common.available} ${pointsText(availablePoints)}`}
        </AppText>
      </View>
    </PointsPanel>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  box: { paddingVertical: 8, paddingHorizontal: 16, borderRadius: 8, backgroundColor: Theme.PRIMARYCOLOR },
  available: { textAlign: 'center', color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
  hint: { textAlign: 'center', color: Theme.LEADERBOARD_POINTS_YELLOW },
});
