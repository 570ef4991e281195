import { memo, type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { PagedList } from '@/components/lists/PagedList';
import { useFootBar } from '@/components/screen/useFootBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { CompletionBar } from '@/components/views/skills/CompletionBar';
import { SelfRatingSheet } from '@/components/views/skills/rating/SelfRatingSheet';
import { SkillLevelSlider } from '@/components/views/skills/rating/SkillLevelSlider';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import type { CompetencyLevel } from '@/models/skill/Skill';
import type { AssessmentSkillEntry } from '@/models/skillAssessment/AssessmentSkillEntry';
import { SkillAssessmentUtils } from '@/models/skillAssessment/SkillAssessmentUtils';
import { brandOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { givenLevels, levelFor, type SkillLevel, withLevel, withoutLevels } from './skillLevels';

export interface Assessment {
  entries: AssessmentSkillEntry[];
  competencyLevels: CompetencyLevel[];
}

interface Props extends Assessment {
  levels: SkillLevel[];
  /** Only with levels that differ from those before. */
  onChange: (levels: SkillLevel[]) => void;
  isManagerView?: boolean;
  /** Meanwhile nothing can be changed. */
  isSubmitting: boolean;
  onSubmit: () => void;
  /** Above and below the list. */
  intro?: ReactNode;
  legend?: ReactNode;
}

/** A slider for each skill, how many have a level, and the button that finishes the assessment. */
export function RatingForm({ entries, competencyLevels, levels, isManagerView = false, ...form }: Props) {
  const confirmation = useRef<ModalHandle>(null);
  const footBar = useFootBar();
  const { mySkills, common, notification } = texts();
  const count = givenLevels(levels).length;
  const isComplete = count >= entries.length;

  // A slider also reports the level that it is given.
  const rate = useLatestCallback((entry: AssessmentSkillEntry, level: number) => {
    if (level !== levelFor(levels, entry)) form.onChange(withLevel(levels, entry, level));
  });

  function submit() {
    confirmation.current?.close();
    form.onSubmit();
  }

  return (
    <SafeAreaView edges={['bottom', 'left', 'right']} style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <View style={[CommonStyles.readingColumn, styles.top]}>
        <View style={styles.progress}>
          <View style={CommonStyles.flex}>
            <CompletionBar
              percent={100 * SkillAssessmentUtils.getValidProgress(entries.length, count)}
              color={Theme.PRIMARYCOLOR}
              track={Theme.GREY}
            />
          </View>
          <AppText type={TextType.SSEMIBOLD} style={styles.count}>{`${count} / ${entries.length}`}</AppText>
        </View>
        {form.intro}
      </View>

      <View style={[CommonStyles.flex, form.isSubmitting && styles.untouchable]}>
        <PagedList
          data={entries}
          keyOf={keyOf}
          renderItem={(entry) => (
            <RatingRow
              entry={entry}
              level={levelFor(levels, entry)}
              competencyLevels={competencyLevels}
              isManagerView={isManagerView}
              onRate={rate}
            />
          )}
          contentContainerStyle={styles.list}
        />
      </View>

      <View style={[footBar, styles.foot]}>
        {form.legend}
        <AppButton
          buttonNeutral
          title={mySkills.completeAssessment}
          textType={TextType.BOLD}
          numberOfLines={2}
          disabled={!isComplete}
          showSpinner={form.isSubmitting}
          containerStyle={[styles.button, !isComplete && styles.restingButton]}
          textStyle={isComplete ? styles.buttonText : styles.restingText}
          onPress={() => confirmation.current?.open()}
        />
        <AppTouchable
          disabled={count === 0 || form.isSubmitting}
          style={styles.clear}
          onPress={() => form.onChange(withoutLevels(levels))}
        >
          <AppText type={TextType.SEMIBOLD} style={count === 0 ? styles.restingText : styles.clearText}>
            {notification.clearAll}
          </AppText>
        </AppTouchable>
      </View>

      <SelfRatingSheet
        ref={confirmation}
        headingText={mySkills.completeAssessment}
        warningText={mySkills.confirmSubmission}
        primaryButtonText={`${common.yesText}, ${common.submit}`}
        secondaryButtonText={common.noText}
        onPressPrimaryButton={submit}
        onPressSecondaryButton={() => confirmation.current?.close()}
      />
    </SafeAreaView>
  );
}

interface RowProps {
  entry: AssessmentSkillEntry;
  level: number;
  competencyLevels: CompetencyLevel[];
  isManagerView: boolean;
  onRate: (entry: AssessmentSkillEntry, level: number) => void;
}

const RatingRow = memo(function RatingRow({
  entry,
  level,
  competencyLevels,
  isManagerView,
  onRate,
}: RowProps) {
  return (
    <View style={styles.row}>
      <SkillLevelSlider
        name={entry.skillName}
        numSections={competencyLevels.length}
        competencyLevels={competencyLevels}
        isManagerView={isManagerView}
        learnerLevel={entry.learnerCompetencyLevel ?? 0}
        existingRating={level}
        saveSelfRating={(chosen) => onRate(entry, chosen)}
      />
    </View>
  );
});

const keyOf = ({ skillId }: AssessmentSkillEntry) => skillId;

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  top: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4 },
  progress: {
    minHeight: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Theme.OJT_CARD_BG,
  },
  count: { color: Theme.MYSKILLSTATS },
  untouchable: { pointerEvents: 'none', opacity: 0.6 },
  list: { paddingHorizontal: 16, paddingBottom: 12 },
  row: { marginVertical: 6 },
  foot: { alignItems: 'center', paddingHorizontal: 16, paddingTop: 12, backgroundColor: Theme.WHITE },
  button: {
    minWidth: 240,
    minHeight: 45,
    borderRadius: 8,
    backgroundColor: Theme.PRIMARYCOLOR,
  },
  buttonText: { color: whiteIfVisibleOn(Theme.PRIMARYCOLOR) },
  restingButton: { ...CommonStyles.hideShadow, backgroundColor: Theme.PALEGREYTHREE },
  restingText: { color: Theme.LIGHTGREY3 },
  clear: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 24 },
  clearText: { color: brandOn(Theme.WHITE) },
});
