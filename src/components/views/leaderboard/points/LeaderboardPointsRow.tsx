import { memo } from 'react';
import { View } from 'react-native';

import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  pointsText: string;
  descriptionText: string;
  completedDateText?: string;
}

/** What earned points, or would earn them, and how many. */
export const LeaderboardPointsRow = memo(function LeaderboardPointsRow({
  pointsText,
  descriptionText,
  completedDateText = '',
}: Props) {
  return (
    <View accessible style={[outlines.card, outlines.place, outlines.row, styles.card]}>
      <View style={styles.texts}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(3)}>
          {descriptionText}
        </AppText>
        {completedDateText !== '' && (
          <AppText type={TextType.SNORMAL} style={styles.date}>
            {completedDateText}
          </AppText>
        )}
      </View>
      <TagView text={pointsText} ctrStyle={styles.tag} />
    </View>
  );
});

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: { borderWidth: AppStyleSheet.hairlineWidth, borderColor: Theme.PALEGREY },
  texts: { flex: 1, gap: 4 },
  date: { color: Theme.TEXTCOLORNINE },
  tag: { alignSelf: 'center', flexShrink: 0 },
});
