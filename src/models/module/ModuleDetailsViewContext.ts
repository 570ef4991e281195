import type { JsonObject } from '@/core/base/json';
import type { Batch } from '@/models/batch/Batch';
import type { EnrollmentStatus } from '@/models/codes/enrolmentTypes';

import type { LearnerModule } from './LearnerModule';

export type EnrollStatus = (typeof EnrollmentStatus)[keyof typeof EnrollmentStatus];

/** What the details screen of a module hands to its tabs. */
export interface ModuleDetailsViewContext {
  moduleData: LearnerModule;
  /** A learner on the waiting list counts as enrolled. */
  enrollStatus: EnrollStatus;
  openModule: (batch?: JsonObject) => void;
  /** While a search's summary stands in for the module: it may lack the price, so nobody chooses a batch by it. */
  summary?: { problem?: string; retry: () => void };

  /** The learner's batch as last loaded; 0 for none. */
  enrolledBatchId: number;
  /** The learner's batch when the screen opened. */
  initialEnrolledBatchId: number;
  /** The batch of the last attempt to enrol or to change. */
  batchToEnroll: number | undefined;
  /**
   * Enrols the learner in a batch, in the module's skill first if need be. `onEnrolled` hears of the batch that
   * they had, 0 for none, and of the new one.
   */
  enrollToModule: (batch: Batch, onEnrolled: (from: number, to: number) => void) => void;
  /** To be called once there is a batch to choose: the screen's own button then goes. */
  onBatchesLoad: () => void;
  /** Turns true with each load of the details. The batches tab reloads, and resets it. */
  isRefreshBatchTab: boolean;
  setRefreshBatchTab: (isDue: boolean) => void;

  onUpdateLanguagesCountForActivities: (languages: string[]) => void;
  isExploreView: true;
  isFromNotification: boolean;
  isJourneyMode: boolean;
  /** One of `Journey.enrollmentType`. */
  journeyEnrollmentType: number;
}
