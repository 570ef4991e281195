import { isWorkingOffline } from '@/components/views/activities/players/playerSession/usePlayerSession';
import { isObject } from '@/core/base/json';
import { AssignmentApi } from '@/models/assignment/AssignmentApi';

import { ParticipantAssignment } from './records/ParticipantAssignment';

export interface LoadedAssignment {
  activityDetails: ParticipantAssignment;
  analyticsId: number;
  /** Every save says how long ago this was. */
  startTime: number;
}

export async function loadAssignment(activityId: number, signal: AbortSignal): Promise<LoadedAssignment> {
  // Nothing is asked: for as long as the load lasts, the player shows its offline view.
  if (isWorkingOffline()) return new Promise(() => {});

  const answer = await AssignmentApi.getAssignmentActivityDetails(activityId, signal);
  const record = answer && isObject(answer) ? answer : {};
  return {
    activityDetails: new ParticipantAssignment(record),
    analyticsId: record.analyticsId ?? 0,
    startTime: Date.now(),
  };
}
