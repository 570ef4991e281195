import { objectsIn } from '@/core/base/json';
import { LearnerModule } from '@/models/module/LearnerModule';

import { loadModuleDetails, persistModuleData } from './offlineModules';

/** For what the learner did without a network and the server has refused since. Never rejects. */
export async function takeBackCompletion(activityId: number) {
  const modules = await loadModuleDetails().catch(() => []);
  for (const { moduleData } of modules) {
    const activities = objectsIn(moduleData.activities);
    if (!activities.some((activity) => activity.activityId === activityId)) continue;
    const reopened = activities.map((activity) =>
      activity.activityId === activityId
        ? { ...activity, isInProgress: true, isCompleted: false, isConsumed: false }
        : activity,
    );
    await persistModuleData(new LearnerModule({ ...moduleData, activities: reopened }));
  }
}
