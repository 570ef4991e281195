import { memo } from 'react';
import { View } from 'react-native';

import { SvgImage } from '@/components/images/SvgImage';
import { TagView } from '@/components/labels/TagView';
import { outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { shownDate } from '@/components/views/evaluations/shownDate';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';
import { brandOn, quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { shortenedInMiddle } from './surveyRules';

interface Props {
  survey: PendingEvaluation;
  /** In home's pop-up, where both kinds stand together: the name is whole, and a tag names the kind. */
  isFromModal?: boolean;
  onOpen: (survey: PendingEvaluation) => void;
}

export const PendingSurveyRow = memo(function PendingSurveyRow({ survey, isFromModal, onOpen }: Props) {
  const { dueWithDate, resume, takeNow } = texts().peopleEvaluation;
  const name = survey.evaluationName ?? '';
  const dueDate = shownDate(survey.evaluationEndDate, "Do MMM[']YY");
  const isBegun = !survey.evaluationStatus && (survey.completedStatus ?? 0) >= 1;

  return (
    <AppTouchable style={[outlines.card, outlines.place, outlines.row]} onPress={() => onOpen(survey)}>
      <SvgImage source={IllustrationNames.surveyStatus} fill={Theme.GREY13} />
      <View style={styles.words}>
        <AppText type={TextType.SEMIBOLD} numberOfLines={isFromModal ? 10 : linesInLargeFont(2)}>
          {isFromModal ? name : shortenedInMiddle(name)}
          {survey.isMandatory && (
            <AppText trimSpaces={false} style={styles.star}>
              {' *'}
            </AppText>
          )}
        </AppText>
        <AppText type={TextType.SNORMAL} style={styles.due}>
          {stringTemplateParser(dueWithDate, { dueDate })}
        </AppText>
        {isFromModal && <KindTag survey={survey} />}
      </View>
      <AppText type={TextType.BOLD} style={styles.action}>
        {isBegun ? resume : takeNow}
      </AppText>
    </AppTouchable>
  );
});

function KindTag({ survey }: Pick<Props, 'survey'>) {
  return survey.evaluationType === EvaluationTypes.MODULE_FEEDBACK ? (
    <TagView text="Module Survey" ctrStyle={styles.moduleSurvey} />
  ) : (
    <TagView text="Standalone Survey" ctrStyle={styles.standaloneSurvey} />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  words: { flex: 1, gap: 4 },
  star: { color: Theme.ALERT },
  due: { color: quietOn(Theme.WHITE) },
  action: { maxWidth: '35%', color: brandOn(Theme.WHITE) },
  moduleSurvey: { backgroundColor: Theme.MODULE_SURVEY_COLOR },
  standaloneSurvey: { backgroundColor: Theme.STANDALINE_SURVEY_COLOR },
});
