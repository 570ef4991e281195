import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { DateUtils } from '@/core/base/DateUtils';
import { AppImages } from '@/theme/AppImages';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Lapse } from './getLapseData';
import { ReportGradient } from './ReportGradient';

export const LapseDay = ({ date }: { date: number }) => (
  <ReportGradient style={styles.day}>
    <AppText role="heading" type={TextType.SEMIBOLD} style={styles.date}>
      {DateUtils.formatDate(date, "DD MMM' YYYY")}
    </AppText>
  </ReportGradient>
);

interface Props {
  lapse: Lapse;
  onOpen: (lapse: Lapse) => void;
}

export const LapseRow = memo(function LapseRow({ lapse, onOpen }: Props) {
  return (
    <AppTouchable style={styles.row} onPress={() => onOpen(lapse)}>
      <AppText type={TextType.SNORMAL} numberOfLines={1} style={styles.time}>
        {DateUtils.formatDate(lapse.dateAndTimeOfLapse, 'h:mm a')}
      </AppText>
      <AppText numberOfLines={linesInLargeFont(3)} style={styles.title}>
        {lapse.title}
      </AppText>
      <View>
        <Glyph directionSense name={AppImages.rightArrowSVG} size={16} color={quietColor} />
      </View>
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;
const quietColor = quietOn(Theme.BACKGROUNDCOLOR);

const styles = AppStyleSheet.create({
  day: { minHeight: 32, justifyContent: 'center', marginTop: 8, paddingHorizontal: 12, borderRadius: 3 },
  date: { color: Theme.WHITE },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 12,
    borderBottomWidth: AppStyleSheet.hairlineWidth,
    borderBottomColor: Theme.PALEGREY,
  },
  time: { minWidth: 60, color: quietColor },
  title: { flex: 1 },
});
