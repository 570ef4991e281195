import { services } from '@/core/services';
import { texts } from '@/language/texts';
import { setInProgressForMOOCModule } from '@/models/module/setInProgressForMOOCModule';

import type { JourneyLearningItem } from './JourneyLearningItem';
import type { JourneyModule } from './JourneyModule';

/** Marks a partner's course as started, once. Rejects if it was marked before; a failure is only shown. */
export async function checkAndSetProgressForMOOCModule(item: JourneyModule | JourneyLearningItem) {
  if (item.currUserCompletion) return Promise.reject();
  try {
    await setInProgressForMOOCModule(item.moduleId);
  } catch {
    const text = texts().journey.updateModuleProgress;
    services.showNotice({ text, color: 'ALERT' });
    return undefined;
  }
  item.currUserCompletion = 1;
  return true;
}
