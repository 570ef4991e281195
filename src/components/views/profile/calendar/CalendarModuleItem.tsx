import { memo } from 'react';
import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { fontScale, linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';
import type { ModuleJson } from '@/models/module/ModuleJson';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { FontSizes } from '@/theme/fonts';

import { type DayEntry, getTimeText } from './calendarDays';
import { openCalendarModule } from './openCalendarModule';

interface Props {
  entry: DayEntry;
  navigation: Navigator;
}

/** A module on one of its days: when, and what. */
export const CalendarModuleItem = memo(function CalendarModuleItem({ entry, navigation }: Props) {
  const { record, isUpcomingModule } = entry;
  const { batchInfo, moduleName, skillName, moduleTypeImageUrl } = record;
  const kind = Module.getModuleTypeText(record as ModuleJson);
  // A large font leaves no room for a column of times.
  const isStacked = fontScale() > 1.2;
  const time = (
    <AppText
      type={TextType.SSEMIBOLD}
      numberOfLines={2}
      style={[styles.time, !isStacked && [styles.timeColumn, { width: TIME_WIDTH * fontScale() }]]}
    >
      {getTimeText(entry)}
    </AppText>
  );

  return (
    <AppTouchable
      testID="calendar-module"
      style={[outlines.card, styles.card]}
      onPress={() => openCalendarModule(entry, navigation)}
    >
      {!isStacked && time}
      <View style={[styles.line, isUpcomingModule && styles.upcoming]} />
      <View style={styles.details}>
        {isStacked && time}
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
          {batchInfo?.batchName || moduleName}
        </AppText>
        {skillName ? (
          <View style={CommonStyles.flexRow}>
            <TagView text={skillName} />
          </View>
        ) : null}
        <View style={styles.foot}>
          {moduleTypeImageUrl ? (
            <Picture
              source={moduleTypeImageUrl}
              resizeMode="contain"
              accessibilityLabel={kind}
              style={styles.kindPicture}
            />
          ) : (
            <AppText type={TextType.SNORMAL} numberOfLines={linesInLargeFont(1)} style={styles.kind}>
              {kind}
            </AppText>
          )}
          {isUpcomingModule && (
            <AppText type={TextType.SBOLD} style={styles.enrol}>
              {texts().calendar.enrollText}
            </AppText>
          )}
        </View>
      </View>
    </AppTouchable>
  );
});

const { Theme } = CurrentTheme;
/** Of "09:00 AM -", so that the names stand below each other whether a module has one time or two. */
const TIME_WIDTH = 5.3 * FontSizes.SMALL;

const styles = AppStyleSheet.create({
  card: { minHeight: 90, flexDirection: 'row', gap: 12, padding: 12 },
  time: { color: Theme.TEXTCOLORFIVE },
  timeColumn: { alignSelf: 'center' },
  line: { width: 3, borderRadius: 2, backgroundColor: Theme.SUCCESS },
  upcoming: { backgroundColor: Theme.WARNING },
  details: { flex: 1, justifyContent: 'center', gap: 4 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kind: { flex: 1, color: Theme.NEUTRALCOLOR },
  kindPicture: { width: 80, height: 18, marginEnd: 'auto' },
  enrol: { color: Theme.SUCCESS },
});
