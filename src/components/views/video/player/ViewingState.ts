import type { InteractiveVideoQuestion } from '@/components/views/video/model/InteractiveVideoQuestion';

/** What a player shows. Times are seconds. */
export interface ViewingState {
  /** "seeking" lasts until the media is at the target, and then plays. */
  phase: 'loading' | 'playing' | 'paused' | 'seeking' | 'ended' | 'error';
  /** Once true, it stays so through an error and a new load. */
  isVideoLoaded: boolean;
  currentTime: number;
  totalDuration: number;
  /** Not every player knows it. */
  bufferedDuration?: number;
  naturalSizeRatio: number;
  /** The one that is being put. */
  question?: InteractiveVideoQuestion;
  submittedCorrectAnswerQuestionIds: number[];
  /** Counts the times that the media has been loaded again. */
  attempt: number;
}

/** A file on the device never waits for data, whatever its player says. */
export function isBuffering({ phase, bufferedDuration, currentTime }: ViewingState, uri: string) {
  if (phase === 'loading' || phase === 'seeking') return true;
  const isLocal = /^(\/|[^:]*file[^:]*:)/.test(uri);
  return phase === 'playing' && !isLocal && bufferedDuration !== undefined && bufferedDuration < currentTime;
}
