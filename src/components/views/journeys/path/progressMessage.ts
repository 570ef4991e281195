import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { convertMinutesToHumanizeForm } from '@/models/journey/journeyDurations';

interface AdaptiveProgress {
  /** How many items the learner has in the journey. */
  moduleArtifactsLength: number;
  completionPercentage: number;
  /** Spent on learning so far. */
  learningHours: number;
  /** How many skills are recommended. */
  skillCount: number;
}

export function standardProgressMessage(completionPercentage: number, isStarted: boolean) {
  if (!isStarted) return texts().adaptiveJourney.yourJourneyNotStarted;
  return `${Math.round(completionPercentage)}% Completed`;
}

export function adaptiveProgressMessage(progress: AdaptiveProgress) {
  const { startMessageMoreSkills, startMessageOneSkill, zeroCompletionModules } = texts().adaptiveJourney;
  const { moduleArtifactsLength, completionPercentage, learningHours, skillCount } = progress;

  if (!moduleArtifactsLength)
    return stringTemplateParser(skillCount > 1 ? startMessageMoreSkills : startMessageOneSkill, {
      skillCount,
    });
  if (!completionPercentage) return zeroCompletionModules;

  const percentage =
    completionPercentage < 1
      ? completionPercentage.toFixed(1)
      : Math.min(Math.round(completionPercentage), 100);
  return `${percentage}% Completed & ${convertMinutesToHumanizeForm(60 * learningHours, false)} of learning`;
}
