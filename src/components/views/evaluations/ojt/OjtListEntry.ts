import type { OjtRole } from '@/models/codes/evaluationCodes';
import type { Sent } from '@/models/module/ModuleJson';

import type { OjtStatus } from './ojtCodes';

export type OjtRole = keyof typeof OjtRole;

/** One training of one person, as the service lists it. Its page is handed the whole record. */
export type OjtListEntry = {
  /** The training's. */
  id: number | string;
  /** The checklist's behind it. */
  evaluationId: number | string;
  /** The user who is trained. */
  evaluateeId: number | string;
} & Sent<{
  name: string;
  status: OjtStatus;
  evaluatorId: number | string;
  evaluatorName: string;
  /** The trainee's. */
  userName: string;
  venue: string;
  objectives: string;
  passSetting: Sent<{ isGrading: boolean; passCriteria: number }>;
  assignedOn: string;
  dueInDays: number;
  dueDate: string;
  completedOn: string;
  reattemptOn: string;
  attemptCount: number;
  score: number;
  attemptResult: boolean;
  /** Of the current attempt, from 0 to 100. */
  completionProgress: number;
}>;

/** A person may take the same training again, with a checklist of its own. */
export const trainingKey = ({ id, evaluationId, evaluateeId }: OjtListEntry) =>
  `${id}-${evaluationId}-${evaluateeId}`;

type BothSides = Sent<{ take: number; conduct: number }>;

/** How many trainings are open, and how many finished. */
export type OjtCount = Sent<{ current: BothSides; history: BothSides }>;
