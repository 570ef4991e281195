import { quizIdOf } from '../../quizzes/serviceQuiz';
import { type Activity, ActivityTypes } from '../../records/activities';
import { youTubeIdOf } from '../../records/videos';
import { routeGroup } from '../../server/routeGroup';
import { openActivity } from './openActivity';

export const webLinks = routeGroup();

/** It reads any kind: the replay of offline saves asks here for those that it has no other address for. */
webLinks.get('/api/activity/getActivityById/:id/false', (c) => {
  const { activity, usage } = openActivity(c, c.req.param('id'));
  const { analyticsId, isCompleted } = usage;
  const metaInformation = JSON.stringify(settingsOf(activity));
  return c.json({ analyticsId, name: activity.name, isCompleted, metaInformation });
});

function settingsOf(activity: Activity) {
  switch (activity.activityType) {
    case ActivityTypes.WEBLINK:
      return { url: activity.metaInformation };
    case ActivityTypes.YOUTUBE_VIDEO:
      return { videoId: youTubeIdOf(activity) };
    case ActivityTypes.SERVICE_QUIZ:
      return { quizId: quizIdOf(activity) };
    default:
      return {};
  }
}
