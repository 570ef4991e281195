export type SessionId = string | number;

/** A batch of the classic live class that is in session. */
export interface LiveBatch {
  batchId: number;
  lessonId: number;
  courseId: number;
  liveSessionId: SessionId;
}

/** What the server knows of the live sessions that concern the user. */
export interface LiveSessionConfig {
  /** The empty text where presence travels over the publish/subscribe service. */
  apiSocketServerUrl?: string | null;
  liveBatches?: LiveBatch[] | null;
  myBatches?: number[] | null;
  upcomingSessions?: { providerId: number; upcomingSessionIds?: string[] | null }[] | null;
}
