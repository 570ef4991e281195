import { texts } from '@/language/texts';
import type { FaceValidationAnswer } from '@/models/quiz/proctoringRequests';

/** What the learner is told about a picture; nothing when all is well, or when the service has no findings. */
export function faceWarning({ response_dict: findings }: FaceValidationAnswer) {
  if (!findings || Object.keys(findings).length === 0) return undefined;
  const { common, activity } = texts();
  const issues = [
    findings.book && activity.quiz.proctoredWarningBook,
    findings.cellPhone && activity.quiz.proctoredWarningDevices,
    !findings.faceMatched && activity.quiz.proctoredWarningNoFace,
    findings.multiplePerson && activity.quiz.proctoredWarningMultipleFace,
  ].filter(Boolean);
  return issues.length > 0 ? `${common.alert.warningText}: ${issues.join(' | ')}` : undefined;
}
