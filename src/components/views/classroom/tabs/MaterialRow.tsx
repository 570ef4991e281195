import { memo } from 'react';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TagView } from '@/components/labels/TagView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { DateUtils } from '@/core/base/DateUtils';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { Module } from '@/models/module/Module';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

import type { ActivityRow } from './activityRows';

interface Props {
  row: ActivityRow;
  onOpen: (row: ActivityRow) => void;
}

/** One activity, under its section's title if it is the first there, and with the line to the next one. */
export const MaterialRow = memo(function MaterialRow({ row, onOpen }: Props) {
  const { section, isSelectable } = row;
  const isRaised = isSelectable || section === undefined;
  const isOutlined = section !== undefined && row.status === 'completed';
  const style = [styles.card, isRaised ? styles.raised : styles.flat, isOutlined && styles.outlined];

  return (
    <View>
      {section !== undefined && row.index === 0 && (
        <AppText role="heading" type={TextType.BOLD} style={styles.section}>
          {Module.getClassroomModuleActivityMappedTypeName({ mappingType: section })}
        </AppText>
      )}
      {isSelectable ? (
        <AppTouchable style={style} onPress={() => onOpen(row)}>
          <Contents {...row} />
        </AppTouchable>
      ) : (
        <View accessible style={style}>
          <Contents {...row} />
        </View>
      )}
      <View style={row.isLast ? styles.gap : isRaised ? styles.connector : styles.rule} />
    </View>
  );
});

function Contents({ activity, status, completionDate, languageCount }: ActivityRow) {
  const { artifact, module: words } = texts();
  const { volumeDisplay, unit } = activity.getActivityTypeDisplayMeta();
  const minutes = activity.getAssessedDuration();

  return (
    <>
      <Glyph name={activity.getActivitySVGTypeIcons()} size={GLYPH_SIZE} color={Theme.COOLGREYTWO} />
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={linesInLargeFont(1)}>
          {activity.name}
        </AppText>
        <View style={styles.facts}>
          <Fact glyph={AppImages.docSVG} text={`${volumeDisplay} ${unit}`} />
          {minutes !== 0 && (
            <Fact
              glyph={AppImages.timeSVG}
              text={`${minutes} ${minutes === 1 ? artifact.minText : artifact.minsText}`}
            />
          )}
          <StatusPill status={status} />
        </View>
        {languageCount > 1 && (
          <AppText type={TextType.SNORMAL} style={styles.muted}>
            {stringTemplateParser(words.langSelectionAvailability, { langCount: languageCount })}
          </AppText>
        )}
        {!!completionDate && (
          <AppText type={TextType.SNORMAL} style={CommonStyles.successColor}>
            {stringTemplateParser(words.completedOnText, {
              date: DateUtils.formatDate(completionDate, 'Do MMM, YY'),
            })}
          </AppText>
        )}
      </View>
    </>
  );
}

function Fact({ glyph, text }: { glyph: GlyphName; text: string }) {
  return (
    <View style={styles.fact}>
      <Glyph name={glyph} size={14} color={Theme.COOLGREYTWO} />
      <AppText type={TextType.SNORMAL} style={styles.muted}>
        {text}
      </AppText>
    </View>
  );
}

function StatusPill({ status }: Pick<ActivityRow, 'status'>) {
  const { common, module } = texts();
  const { text, color, box } = {
    completed: { text: common.completedText, color: Theme.COMPLETED_TEXT, box: Theme.COMPLETED_TAG },
    inProgress: { text: module.inProgress, color: Theme.IN_PROGRESS_TEXT, box: Theme.IN_PROGRESS_TAG },
    notStarted: { text: module.notStartedText, color: Theme.BLACK, box: Theme.NOT_STARTED_TAG },
  }[status];
  return <TagView text={text} textStyle={{ color }} ctrStyle={[styles.pill, { backgroundColor: box }]} />;
}

const { Theme } = CurrentTheme;
const GLYPH_SIZE = 28;
const PADDING = 12;

const styles = AppStyleSheet.create({
  section: { marginBottom: 8 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: PADDING, borderRadius: 5 },
  raised: { ...CommonStyles.shadowView, backgroundColor: Theme.WHITE },
  flat: { backgroundColor: Theme.GREY6 },
  outlined: { padding: PADDING - 1, borderWidth: 1, borderColor: Theme.SUCCESS },
  words: { flex: 1, gap: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  muted: { flexShrink: 1, color: Theme.COOLGREYTWO },
  pill: { marginStart: 'auto', paddingVertical: 3 },
  connector: {
    width: 2,
    height: 12,
    marginStart: PADDING + GLYPH_SIZE / 2 - 1,
    backgroundColor: Theme.PALEGREYTWO,
  },
  rule: { height: 1, marginVertical: 4, backgroundColor: Theme.PALEGREYTWO },
  gap: { height: 16 },
});
