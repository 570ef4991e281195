import { isObject } from '@/core/base/json';
import { unlessDone } from '@/core/http/unlessDone';
import { AssignmentApi } from '@/models/assignment/AssignmentApi';

import type { LoadedAssignment } from './loadAssignment';
import { ParticipantAssignment } from './records/ParticipantAssignment';

/** Has the server empty a graded assignment for another attempt. */
export const resetForReattempt = ({ activityId, activityDetails }: LoadedAssignment) =>
  unlessDone(AssignmentApi.resetAssignmentForReattempt(activityDetails.assignmentId), async (signal) => {
    const record = await AssignmentApi.getAssignmentActivityDetails(activityId, { signal });
    return isObject(record) && !new ParticipantAssignment(record).isSubmitted();
  });
