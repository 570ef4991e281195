import { AppConfig } from '@/core/AppConfig';
import { isObject } from '@/core/base/json';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';
import { AssignmentApi } from '@/models/assignment/AssignmentApi';

import { ParticipantAssignment } from './records/ParticipantAssignment';
import { unsavedTextStore, type UnsavedTextStore } from './unsavedTextStore';

export interface LoadedAssignment {
  activityId: number;
  activityDetails: ParticipantAssignment;
  analyticsId: number;
  /** Every save says how long ago this was. */
  startTime: number;
  unsavedText: UnsavedTextStore;
  /** Each `stateOfWork` that was read or sent here. If the server has another one, it comes from another device. */
  knownWork: Set<string>;
  /** Whose work it is. */
  user: AuthenticatedUser | undefined;
}

export async function loadAssignment(activityId: number, signal: AbortSignal): Promise<LoadedAssignment> {
  const user = AppConfig.getAppUser();
  const unsavedText = unsavedTextStore(activityId);
  const answer = await AssignmentApi.getAssignmentActivityDetails(activityId, { signal });
  const record = answer && isObject(answer) ? answer : {};
  const activityDetails = new ParticipantAssignment(record);
  const knownWork = new Set([activityDetails.stateOfWork()]);
  await unsavedText.restore(activityDetails);
  return {
    activityId,
    activityDetails,
    analyticsId: record.analyticsId ?? 0,
    startTime: Date.now(),
    unsavedText,
    knownWork,
    user,
  };
}
