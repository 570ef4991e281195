import { texts } from '@/language/texts';
import { ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LazyRecord } from '@/models/module/LazyRecord';

import type { JourneyLearningItemJson } from './JourneyJson';

/** A journey's artifact, or any item of an adaptive journey. Only an artifact has a text as its id. */
export class JourneyLearningItem extends LazyRecord<JourneyLearningItemJson> {
  private get isArtifact() {
    return typeof this.json.id === 'string';
  }

  moduleId = this.json.id ?? 0;
  name = this.json.title ?? this.json.name ?? '';
  imageUrl = this.json.imageUrl ?? this.json.image_url;
  moduleImageUrl = this.imageUrl;
  moduleType: number | undefined = this.isArtifact
    ? ModuleTypes.ARTIFACT
    : (this.json.moduleType ?? undefined);
  /** The logo of an artifact's source. */
  moduleTypeImageUrl = this.json.sourceImageUrl ?? null;
  /** Spent on it so far, in minutes. */
  learningHours = this.json.learningHoursCompleted ?? 0;
  learningItemType = this.json.learningItemType ?? undefined;
  launchDay = this.json.launchDay ?? undefined;
  skillId = this.json.skillId ?? undefined;
  skillName = this.isArtifact ? (this.json.skills?.[0] ?? texts().common.none) : this.json.skillName;
  isComplete = (this.isArtifact ? this.json.isCompleted : this.json.isComplete) ?? false;
  completionPercentage =
    (this.isArtifact ? this.json.percentageCompletion : this.json.completionPercentage) ?? 0;
  completedOn = this.json.completedOn;
  startedOn = this.json.startedOn;
  enrolledOn = this.json.enrolledOn;
  dueDate = this.json.dueDate;
  isEnrolled = this.json.isEnrolled ?? false;
  currUserCompletion = this.json.currUserCompletion ?? 0;
  isReopened = this.json.moduleState === ModuleStates.REOPENED;
  /** In an artifact. */
  cumulativeTimeSpent = this.json.cumulativeTimeSpent ?? 0;
}
