import type { Contest } from '@/components/views/home/popups/contests/contestService';
import type { ReporteesEventData } from '@/components/views/home/popups/notifications/reporteesService';
import type { PendingSurvey } from '@/components/views/home/popups/surveys/pendingSurveys';
import type { LapseEntry } from '@/core/services';
import type { PendingEvaluation } from '@/models/evaluation/myEvaluations';

/** What each kind of queue entry shows; `true` where there is nothing to tell. */
export interface QueuedData {
  PUSH_NOTIFICATION: ReporteesEventData;
  LANGUAGE_PICKER: true;
  APP_SWITCH: true;
  /** The session's id. */
  CLASSROOM_LIVE_PROVIDER: string;
  BLOCKING: true;
  LIVE: true;
  MANDATORY_SURVEY: PendingEvaluation[];
  PENDING_SURVEY: PendingSurvey;
  LAPSE: LapseEntry;
  CONTEST: Contest[];
  QR_COACHMARK: true;
}

/** The answers to a notification that the user has just pressed. They don't queue. */
export interface InterruptionData {
  ENROLLED_REPORTEES: ReporteesEventData;
  INVALID_NOTIFICATION: true;
}

export type HomeModalData = QueuedData & InterruptionData;
