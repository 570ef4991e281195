import { type ReactNode, type Ref, useEffect, useState } from 'react';
import { View } from 'react-native';

import { ChoiceButtons } from '@/components/dialogs/ChoiceButtons';
import { CloseButton } from '@/components/dialogs/CloseButton';
import { ModalBox, type ModalHandle } from '@/components/dialogs/ModalBox';
import { FormScrollView } from '@/components/keyboard/FormScrollView';
import { showFailure } from '@/components/lists/showFailure';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTextInput } from '@/components/text/AppTextInput';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { RequestError } from '@/core/http/requestJson';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { AssignmentApi } from '@/models/assignment/AssignmentApi';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { gradesToSave, type RubricGrade, scoreFrom, shownScore } from './rubricScores';

export interface RubricRequest {
  /** Each request starts afresh, also one for the same answer. */
  number: number;
  /** As the page names it, which gets it back. */
  questionId: number | string;
  /** What has been given so far. Without any, the question's elements are asked for. */
  rubricsGrade: RubricGrade[];
}

interface Props {
  ref: Ref<ModalHandle>;
  request?: RubricRequest;
  onClose: () => void;
  onSaveGrading: (grades: RubricGrade[]) => void;
}

/** Takes the evaluator's score for each element of a rubric. */
export function AssessmentRubricGradingModal({ ref, request, onClose, onSaveGrading }: Props) {
  const { gradeByRubrics } = texts().activity.assignment;
  return (
    <ModalBox ref={ref} position="fullScreen" accessibilityLabel={gradeByRubrics}>
      <View style={styles.header}>
        <AppText role="heading" type={TextType.MSEMIBOLD} numberOfLines={1} style={styles.title}>
          {gradeByRubrics}
        </AppText>
        <CloseButton size={20} onPress={onClose} />
      </View>
      {request && (
        <RubricForm key={request.number} request={request} onClose={onClose} onSaveGrading={onSaveGrading} />
      )}
    </ModalBox>
  );
}

function RubricForm({ request, onClose, onSaveGrading }: Omit<Props, 'ref'> & { request: RubricRequest }) {
  const { questionId, rubricsGrade } = request;
  const [grades, setGrades] = useState<RubricGrade[] | undefined>(
    rubricsGrade.length > 0 ? rubricsGrade : undefined,
  );
  const hasGrades = !!grades;
  const giveUp = useLatestCallback((error: unknown) => {
    onClose();
    void showFailure(error);
  });

  useEffect(() => {
    if (hasGrades) return;
    let isWanted = true;
    fetchRubric(questionId).then(
      (elements) => isWanted && setGrades(elements),
      (error: unknown) => isWanted && giveUp(error),
    );
    return () => void (isWanted = false);
  }, [hasGrades, questionId, giveUp]);

  if (!grades) return <AppLoader text={texts().common.fetchingView.loadingText} />;

  const edit = (index: number, text: string) => {
    const score = scoreFrom(text, grades[index]!);
    if (score !== undefined)
      setGrades(grades.map((grade, at) => (at === index ? { ...grade, score } : grade)));
  };
  return (
    <>
      <FormScrollView contentContainerStyle={styles.page}>
        {grades.map((grade, index) => (
          <RubricElement key={index} grade={grade} index={index} onEdit={(text) => edit(index, text)} />
        ))}
      </FormScrollView>
      {/* Not the form's own footer: the box keeps clear of the system's bar already. */}
      <View style={styles.footer}>
        <ChoiceButtons
          textType={TextType.SEMIBOLD}
          negative={{ title: texts().module.cancelText, onPress: onClose }}
          positive={{
            title: texts().common.proceedText,
            onPress: () => onSaveGrading(gradesToSave(grades)),
          }}
        />
      </View>
    </>
  );
}

async function fetchRubric(questionId: number | string): Promise<RubricGrade[]> {
  const elements: unknown = await AssignmentApi.getAssignmentQuestionRubrics(questionId);
  if (!Array.isArray(elements)) throw new RequestError('unreadable');
  return elements;
}

interface ElementProps {
  grade: RubricGrade;
  index: number;
  onEdit: (text: string) => void;
}

function RubricElement({ grade, index, onEdit }: ElementProps) {
  const { assignment } = texts().activity;
  const name = stringTemplateParser(assignment.rubricElement, { index: index + 1 });
  return (
    <View style={styles.element}>
      <AppText>
        {`${name} `}
        <AppText type={TextType.SEMIBOLD}>{grade.rubricDefinition}</AppText>
      </AppText>
      <View style={styles.columns}>
        <Column label={assignment.targetScore}>
          <AppText type={TextType.SEMIBOLD}>{grade.targetScore}</AppText>
        </Column>
        <Column label={assignment.weightage}>
          <AppText type={TextType.SEMIBOLD}>{grade.weightage}</AppText>
        </Column>
        <Column label={assignment.yourScore}>
          <AppTextInput
            aria-label={`${assignment.yourScore}, ${grade.rubricDefinition ?? ''}`}
            keyboardType="number-pad"
            autoCorrect={false}
            placeholder={texts().quizRevamp.result.score}
            value={shownScore(grade)}
            style={styles.field}
            onChangeText={onEdit}
          />
        </Column>
      </View>
    </View>
  );
}

const Column = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.column}>
    <AppText type={TextType.SNORMAL} style={styles.label}>
      {label}
    </AppText>
    <View style={styles.value}>{children}</View>
  </View>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  header: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 16,
    paddingEnd: 4,
    borderBottomWidth: 1,
    borderBottomColor: Theme.BORDER6,
  },
  title: { flex: 1 },
  page: { padding: 16, gap: 24 },
  element: { gap: 12 },
  // With a large font they need a second row.
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  column: { flexGrow: 1, gap: 4, justifyContent: 'space-between' },
  label: { color: Theme.NEUTRALCOLOR },
  value: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  field: {
    width: 112,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Theme.GREY5,
    borderRadius: 4,
  },
  footer: { padding: 16, borderTopWidth: 1, borderTopColor: Theme.BORDER6, backgroundColor: Theme.WHITE },
});
