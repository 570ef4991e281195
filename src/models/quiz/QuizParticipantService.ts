import {
  hasLaterAttempt,
  isHandedIn,
  resetQuizProgressAndRestart,
  saveQuizResponsesForParticipant,
  submitQuizResponsesForParticipant,
  updateQuizParticipantStatus,
} from './attemptRequests';
import {
  deleteExistingProctoredDetails,
  fetchOrStoreProctoredResults,
  isFaceAvailableForThisUser,
  validateFace,
} from './proctoringRequests';
import { retrieveQuizForParticipant } from './retrieveQuizForParticipant';

/** Everything that a classic quiz asks of the servers. */
export const QuizParticipantService = {
  retrieveQuizForParticipant,
  updateQuizParticipantStatus,
  saveQuizResponsesForParticipant,
  submitQuizResponsesForParticipant,
  resetQuizProgressAndRestart,
  isHandedIn,
  hasLaterAttempt,

  deleteExistingProctoredDetails,
  fetchOrStoreProctoredResults,
  isFaceAvailableForThisUser,
  validateFace,
};
