import type { Ref } from 'react';
import { View } from 'react-native';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { CompetencyLevel } from '@/models/skill/Skill';

import { RatingSheet } from './RatingSheet';
import { SkillRatingStyles as styles } from './SkillRatingStyles';

interface Props {
  ref: Ref<ModalHandle>;
  competencyLevels?: readonly CompetencyLevel[];
  /** Also explains the two ratings that a manager sees. */
  isManagerAssessment?: boolean;
}

/** What each of the organisation's levels means. */
export function CompetencyLevelListSheet({ ref, competencyLevels = [], isManagerAssessment }: Props) {
  const { mySkills } = texts();
  return (
    <RatingSheet ref={ref} accessibilityLabel={mySkills.knowTheLevel}>
      <View style={styles.commonPadding}>
        <AppText role="heading" type={TextType.MBOLD}>
          {mySkills.knowTheLevel}
        </AppText>
        {competencyLevels.map(({ levelName, levelDescription }, index) => (
          <AppText key={index} style={styles.ratingTypeText}>
            <AppText type={TextType.BOLD} trimSpaces={false}>{`${levelName}: `}</AppText>
            {levelDescription}
          </AppText>
        ))}
        {isManagerAssessment && (
          <>
            <Legend title={mySkills.reporteeRating} text={mySkills.ratingsGivenByReportee} />
            <Legend title={mySkills.yourRating} text={mySkills.ratingsGivenByYou} />
          </>
        )}
      </View>
    </RatingSheet>
  );
}

function Legend({ title, text }: { title: string; text: string }) {
  return (
    <View style={styles.ratingTypeViewTopContainer}>
      <View style={styles.ratingTypeViewContainer} />
      <AppText type={TextType.BOLD} style={styles.ratingTypeText}>
        {title}
      </AppText>
      <AppText>{text}</AppText>
    </View>
  );
}
