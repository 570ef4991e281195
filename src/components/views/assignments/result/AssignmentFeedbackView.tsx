import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { HEADER_HEIGHT } from '@/components/views/activities/chrome/ActivityHeader';
import { objectsIn } from '@/core/base/json';
import { goBack } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { EvaluationCard } from './EvaluationCard';
import { gradeText } from './gradeText';
import { RubricGradingModal } from './RubricGradingModal';

/** What each evaluator said about one answer. */
export function AssignmentFeedbackView({ navigation, route }: ScreenProps<'AssignmentFeedbackView'>) {
  const { gradeReceived, questionId, maxPoint = -1, feedbackAttachments, allowGrading } = route.params;
  const [rubricIndex, setRubricIndex] = useState<number>();
  const { bottom, left, right } = useSafeAreaInsets();
  const further = objectsIn(gradeReceived?.additionalEvaluations);
  const evaluations = gradeReceived?.gradedByUserId ? [gradeReceived, ...further] : further;
  const { averageScore, rubricFeedbackEvaluationHeading } = texts().activity.assignment;

  return (
    <View style={styles.screen}>
      <Header onBack={() => goBack(navigation)} />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom, paddingHorizontal: Math.max(left, right) }}>
        <View style={styles.rows}>
          {allowGrading && further.length > 0 && (
            <AppText type={TextType.MNORMAL} style={styles.average}>
              {`${averageScore} `}
              <AppText type={TextType.MBOLD}>{gradeText(gradeReceived?.averageGrade, maxPoint)}</AppText>
            </AppText>
          )}
          {evaluations.map(({ grade, comment, gradedByUserId }, index) => (
            <EvaluationCard
              key={index}
              number={index + 1}
              grade={allowGrading ? gradeText(grade, maxPoint) : undefined}
              comment={comment}
              attachments={objectsIn(feedbackAttachments).filter(
                ({ uploadedBy }) => uploadedBy === gradedByUserId,
              )}
              navigation={navigation}
              onViewGrades={() => setRubricIndex(index)}
            />
          ))}
        </View>
      </ScrollView>
      {rubricIndex !== undefined && (
        <RubricGradingModal
          showYourScore
          questionId={questionId}
          title={stringTemplateParser(rubricFeedbackEvaluationHeading, {
            index: rubricIndex + 1,
          })}
          usersRubricGrades={evaluations[rubricIndex]?.usersRubricGrades}
          onClose={() => setRubricIndex(undefined)}
        />
      )}
    </View>
  );
}

function Header({ onBack }: { onBack: () => void }) {
  const { top, left, right } = useSafeAreaInsets();
  return (
    <LinearGradient
      colors={[Theme.METRICS_REPORT_GRADIENT_COLOR_1, Theme.METRICS_REPORT_GRADIENT_COLOR_2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[
        styles.header,
        { height: top + HEADER_HEIGHT, paddingTop: top, paddingHorizontal: Math.max(left, right) },
      ]}
    >
      <AppTouchable
        borderLessRipple
        aria-label={texts().common.backText}
        style={CommonStyles.topBarButtonContainer}
        onPress={onBack}
      >
        <Glyph name={AppImages.backSVG} size={24} color={Theme.WHITE} directionSense />
      </AppTouchable>
    </LinearGradient>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.BACKGROUNDCOLOR },
  header: { flexDirection: 'row', alignItems: 'center' },
  rows: { ...CommonStyles.readingColumn, padding: 16, gap: 16 },
  average: { textAlign: 'center' },
});
