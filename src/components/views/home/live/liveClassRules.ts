import { AppConfig } from '@/core/AppConfig';
import { EntityType } from '@/core/tables/liveCodes';
import { K12User } from '@/core/user/K12User';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { SessionId } from '@/models/live/LiveSessionConfig';
import type { LearnerModule } from '@/models/module/LearnerModule';

/** A session goes by its module's id, or by its lesson's. */
export const isEntryOf = ({ lessonId, moduleId }: LearnerModule, id: SessionId | undefined) =>
  lessonId === id || moduleId === id;

export const isInstructorLed = ({ entityType }: { entityType?: string | number }) =>
  entityType === EntityType.ILT;

export function signedInPupil() {
  const user = AppConfig.getAppUser();
  return user instanceof K12User ? user : undefined;
}

export const mayAttend = () => signedInPupil()?.canAttendLiveClass() ?? true;

export function joinNowMessage(entry: LearnerModule | undefined) {
  if (!entry) return '';
  const { liveClassStartedForCourse, liveClassStartedMessage } = texts().liveClass;
  return stringTemplateParser(entry.skillName ? liveClassStartedForCourse : liveClassStartedMessage, {
    liveClass: entry.name,
    skillName: entry.skillName,
  });
}
