import type { VideoSize } from '@/platform/video/VideoSurfaceProps';

import type { InteractiveVideoModel } from './InteractiveVideoModel';
import type { InteractiveVideoQuestion } from './InteractiveVideoQuestion';
import { stretchesIn } from './stretches';
import type { VideoUsageAnalyticsModel } from './VideoUsageAnalyticsModel';

/** The first question that is still unanswered and whose time has come, or comes within `leadMs`. */
export const dueQuestion = (
  questions: InteractiveVideoQuestion[],
  answeredIds: number[],
  seconds: number,
  leadMs: number,
) =>
  questions.find(
    ({ questionId, timeToProjectQuestion }) =>
      !answeredIds.includes(questionId) && timeToProjectQuestion - seconds * 1000 <= leadMs,
  );

/** An unanswered question lets nobody past, so what was watched in these visits tells which were answered. */
export function questionsPassedIn(visits: unknown[], questions: InteractiveVideoQuestion[]) {
  const furthest = Math.max(-1, ...visits.flatMap(stretchesIn).map(({ end }) => end));
  return questions
    .filter(({ timeToProjectQuestion }) => timeToProjectQuestion <= furthest)
    .map(({ questionId }) => questionId);
}

/** Where the clip that leads up to a question begins, in seconds: just behind the question before it. */
export function previousCuePoint(questions: InteractiveVideoQuestion[], shown: InteractiveVideoQuestion) {
  const earlier = questions
    .map((question) => question.timeToProjectQuestion)
    .filter((time) => time < shown.timeToProjectQuestion);
  const cue = Math.max(0, ...earlier);
  return cue > 0 ? (cue + 0.1) / 1000 : 0;
}

/** In seconds; nothing for a video that simply begins. Who stopped at the end goes on at what they left out. */
export function resumePoint(details: InteractiveVideoModel, usage: VideoUsageAnalyticsModel) {
  if (details.isComplete || usage.aggregatedPreviousUsageAnalytics.length === 0) return undefined;
  const stoppedAt = usage.getStartPoint() / 1000;
  const isInLastSecond = Math.floor(stoppedAt) === Math.floor(usage.getPlaybackDuration() / 1000);
  return isInLastSecond ? usage.getLeastStartPoint() / 1000 : stoppedAt;
}

export const discouragesSkipping = (details: InteractiveVideoModel) =>
  details.isMandatory || details.interactiveQuestions.length > 0;

/** Whether a seek to these seconds may cost the learner the completion. */
export const deservesWarning = (
  details: InteractiveVideoModel,
  usage: VideoUsageAnalyticsModel,
  seconds: number,
) => discouragesSkipping(details) && !details.isComplete && !usage.hasLocationBeenSeen(seconds * 1000);

/** Width over height. A very tall picture gets a lower box, or it would leave no room for the controls. */
export function sizeRatioOf(size: VideoSize | undefined) {
  if (!size || !(size.width > 0 && size.height > 0)) return undefined;
  const ratio = size.width / size.height;
  return ratio < 0.5 ? ratio + 0.1 : ratio;
}
