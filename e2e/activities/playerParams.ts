import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { CALLBACK, recordOf } from '../stops/params';

/** What a module hands the activity screen. In the sandbox an activity's id begins with its module's. */
export function playerParams(records: Records, activityId: number, user?: string) {
  const moduleId = Math.floor(activityId / 10);
  const { activities } = moduleWithActivitiesFor(records, moduleId, user);
  const activity = activities.find((each) => each.activityId === activityId)!;
  return {
    activity: recordOf('Activity', activity),
    moduleId,
    canShowFooterNavigation: true,
    totalNoOfActivities: activities.length,
    onNext: CALLBACK,
  };
}
