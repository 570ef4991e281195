import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { CALLBACK, recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

/** The way of a stop into one of the sandbox's classic quizzes. */
export const takingQuiz = (
  quizId: number,
  arrange?: Stop['arrange'],
): Pick<Stop, 'arrange' | 'route' | 'params'> => ({
  arrange(sandbox) {
    sandbox.orders.addQuizModules();
    arrange?.(sandbox);
  },
  route: 'RevampActivityView',
  params(records: Records) {
    const moduleId = Math.floor(quizId / 10);
    const { activities } = moduleWithActivitiesFor(records, moduleId);
    const activity = activities.find(({ activityId }) => activityId === quizId)!;
    return {
      activity: recordOf('Activity', activity),
      moduleId,
      canShowFooterNavigation: true,
      totalNoOfActivities: 3,
      onNext: CALLBACK,
    };
  },
});
