import { createContext } from 'react';

import type { FetchStatus } from '@/components/lists/useLoader';
import type { Batch } from '@/models/batch/Batch';
import type { LearnerModule } from '@/models/module/LearnerModule';

import type { Trainer } from '../sessions/Trainer';
import type { ClassroomActivity } from './ClassroomActivity';

/** What the screen of a learner's classroom hands to its tabs. */
export interface ClassroomModuleDetailsViewContext {
  moduleData: LearnerModule;
  /** Those that the learner may open by now. */
  activities: ClassroomActivity[];
  batches: Batch[];
  /** How far they are: without them nobody sees the sessions. */
  batchesStatus: FetchStatus;
  batchInstructors: Trainer[];
  /** Without a session, for the whole batch. */
  openQRCodeScanner: (sessionId?: number) => void;
  navigateToChangeBatch: () => void;
  unEnrollLearnerConfirmation: () => void;
  openAttachmentModal: () => void;
}

/** Only the tabs of the classroom read it: outside that screen it is empty. */
export const ClassroomModuleDetailsViewContext = createContext({} as ClassroomModuleDetailsViewContext);
