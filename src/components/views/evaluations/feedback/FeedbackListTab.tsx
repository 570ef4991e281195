import { EmptyView } from '@/components/lists/EmptyView';
import { FetchedList } from '@/components/lists/FetchedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { openEvaluation } from '@/components/views/evaluations/openEvaluation';
import { useEvaluationRefresh } from '@/components/views/evaluations/useEvaluationRefresh';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Navigator } from '@/core/navigateTo';
import { EventBus } from '@/core/state/EventBus';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import { AssessmentState } from '@/models/codes/skillCodes';
import { EvaluationHelper } from '@/models/evaluation/EvaluationHelper';
import { type EvaluationDetail, retrieveMyEvaluationDetails } from '@/models/evaluation/myEvaluations';
import { useAfterPage } from '@/navigation/useAfterPage';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FeedbackCard } from './FeedbackCard';

const TYPE = EvaluationTypes.FEEDBACK_360_DEGREE;

interface Props {
  navigation: Navigator;
  /** One of `EvaluationCategory`. */
  category: number;
  /** One of `AssessmentState`. */
  status: number;
}

/** The feedback about one side: oneself, a colleague, someone who reports to the user, or the manager. */
export function FeedbackListTab({ navigation, category, status }: Props) {
  const list = usePagedList<EvaluationDetail>(
    async ({ signal }) => {
      const records = await retrieveMyEvaluationDetails(TYPE, category, signal);
      return { items: records.filter(({ evaluationStatus }) => evaluationStatus === status), hasMore: false };
    },
    { pageSize: 10, keyOf: feedbackKey, query: [category, status] },
  );
  useEvaluationRefresh(list.renew);

  const noteOpening = useAfterPage(() => EventBus.fire('peopleEvaluation:refresh'));
  const open = useLatestCallback((evaluation: EvaluationDetail) => {
    noteOpening();
    openEvaluation(navigation, { ...evaluation, evaluationType: TYPE });
  });

  return (
    <FetchedList
      list={list}
      renderItem={(evaluation) => <FeedbackCard evaluation={evaluation} onOpen={open} />}
      contentContainerStyle={styles.list}
      showFetchingMessage={() => (
        <WidgetPlaceholder widgetKey={PlaceholderViewKeys.PENDING_SURVEYS} horizontal={false} />
      )}
      showEmptyData={() => <NoFeedback category={category} isPending={status === AssessmentState.PENDING} />}
    />
  );
}

/** One run may ask for feedback about several people, one by one. */
const feedbackKey = ({ evaluationId, evaluationRunId, evaluateeDetails }: EvaluationDetail) =>
  [evaluationId, evaluationRunId, ...(evaluateeDetails ?? []).map((each) => each.evaluateeUserId)].join('-');

function NoFeedback({ category, isPending }: { category: number; isPending: boolean }) {
  const { noPendingFeedback, noCompletedFeedback } = texts().peopleEvaluation;
  return (
    <EmptyView
      isSVG
      icon={EvaluationHelper.getEvaluationCategoryIcon(category, TYPE)}
      tintColor={brandOn(Theme.BACKGROUNDCOLOR)}
      text={stringTemplateParser(isPending ? noPendingFeedback : noCompletedFeedback, {
        evaluationCategory: EvaluationHelper.getEvaluationCategoryShortText(category) ?? '',
      })}
    />
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({ list: { paddingHorizontal: 16, paddingVertical: 4 } });
