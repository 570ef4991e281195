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
  const answer = await AssignmentApi.getAssignmentActivityDetails(activityId, signal);
  const record = answer && isObject(answer) ? answer : {};
  return {
    activityDetails: new ParticipantAssignment(record),
    analyticsId: record.analyticsId ?? 0,
    startTime: Date.now(),
  };
}
