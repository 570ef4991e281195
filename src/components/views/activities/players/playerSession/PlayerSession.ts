import type { LoadingState } from '@/components/lists/LoadingState';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import type { ContentLanguageOption } from '@/components/views/activities/utils/contentLanguages';

import type { TrackerKeeper } from './TrackerKeeper';

/** The module's callbacks that close a player. */
export type WayOut = 'onBack' | 'onNext' | 'onExitModuleOrActivity';

export interface LanguageChoice {
  /** Fewer than two: there is nothing to choose. */
  languages: ContentLanguageOption[];
  activeLanguage: string;
  /** "first" can't be cancelled: nothing is loaded yet. */
  question?: 'first' | 'change';
  /** Opens the dialogue. */
  ask: () => void;
  /** The dialogue went without a choice. */
  dismiss: () => void;
  /** Makes the closing save, and loads that language's variant anew. */
  change: (language: ContentLanguageOption) => void;
}

/** One stay in a player: what `usePlayerSession` gives. */
export interface PlayerSession<Details = unknown> {
  player: ActivityPlayerProps;
  /** The `activityId` of the language variant that is shown. */
  variantId: number;
  language: LanguageChoice;

  loadingState: LoadingState;
  details?: Details;
  /** Loads the same variant anew. The content goes as on leaving, with its closing save. */
  reload: () => void;

  /** The server said so at the load, or `reportConsumed` was called since. */
  isCompleted: boolean;
  /** Tells the module that the activity is done. */
  reportConsumed: () => void;

  /** "Please wait", the closing save, then the module's callback: also if the save fails or takes too long. */
  leave: (wayOut: WayOut) => void;
  isWaiting: boolean;
  /** Shows or hides "Please wait", for a player that has something to finish before it calls `leave`. */
  setIsWaiting: (isWaiting: boolean) => void;

  /** For `useTracking`. */
  trackers: TrackerKeeper;
}
