import { AssignmentApi } from '@/models/assignment/AssignmentApi';

import type { LoadedAssignment } from './loadAssignment';

/** Sends all answers. Only what the server has accepted counts as saved, not what was typed meanwhile. */
export async function saveAnswers(
  { activityDetails, startTime, unsavedText, knownWork }: LoadedAssignment,
  assignmentStatus: number,
) {
  // Before the request, not when it has failed: the app may be closed while it waits.
  await unsavedText.keep(activityDetails);

  const { assignmentId, assignmentQuestions } = activityDetails;
  const answers = assignmentQuestions.map((question) => ({
    question,
    responseObject: question.getResponseObject(),
  }));
  // Now, since it can arrive and only its reply be lost.
  knownWork.add(activityDetails.stateOfWork(assignmentStatus));

  await AssignmentApi.saveParticipantAssignmentResponse({
    assignmentId,
    timeSpent: Date.now() - startTime,
    assignmentStatus,
    assignmentQuestions: answers.map(({ question, responseObject }) => ({
      questionId: question.questionId,
      responseObject,
      questionContextID: assignmentId,
    })),
  });

  for (const { question, responseObject } of answers) question.responseRawText = responseObject;
  activityDetails.participantStatus = assignmentStatus;
  await unsavedText.keep(activityDetails);
}
