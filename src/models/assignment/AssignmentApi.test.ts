import { status, stubServer } from '@test/server';
import { SERVER_URL, signIn } from '@test/signIn';

import { AssignmentApi as api } from './AssignmentApi';

const BODY = { assignmentId: 4, timeSpent: 900, assignmentStatus: 2, assignmentQuestions: [] };
const searchText = 'a&b = c';

beforeEach(() => signIn());

test.each<[string, () => Promise<unknown>]>([
  ['GET api/assignment/getStudentAssignment/4/false/1001', () => api.getAssignmentActivityDetails(4)],
  [
    `POST api/assignment/saveParticipantAssignmentResponse ${JSON.stringify(BODY)}`,
    () => api.saveParticipantAssignmentResponse(BODY),
  ],
  ['POST api/assignment/4/reset', () => api.resetAssignmentForReattempt(4)],
  ['GET api/assignment/deleteFileAttachment/a%2F9', () => api.deleteFileAttachment({ attachmentId: 'a/9' })],
  ['GET api/assignment/getAssignmentQuestionRubrics?questionId=8', () => api.getAssignmentQuestionRubrics(8)],
  [
    'GET api/assignment/getAssignmentFeedback?fetchTotal=true&isHistoryData=false&fetchCount=10&offset=0&searchText=&orderBy=&orderByType=asc',
    () => api.getAssignmentFeedbacks(),
  ],
  [
    'GET api/assignment/getDetailedFeedback?fetchTotal=true&assignmentId=4&byUser=true&fetchCount=10&offset=20&searchText=a%26b%20%3D%20c&orderBy=&orderByType=asc',
    () => api.getDetailedAssignmentFeedback({ assessmentId: 4, isByUser: true, offset: 20, searchText }),
  ],
  [
    'GET api/assignment/getScoreSheet?assignmentId=4&offset=0&fetchCount=10&fetchTotal=true&orderBy=&orderByType=&searchText=a%26b%20%3D%20c',
    () => api.getAssignmentScoreSheet({ assessmentId: 4, searchText }),
  ],
  [
    'GET svc/modular-monolith/api/assignment/feedbacks/pending/checkexistence',
    () => api.getPendingFeedbacksCount(),
  ],
])('%s', async (expected, ask) => {
  const sent = stubServer({ [SERVER_URL]: () => false });
  await ask();
  const { method, url, body = '' } = sent[0]!;
  expect(`${method} ${url.slice(SERVER_URL.length).replace(/.V=\d+$/, '')} ${body}`.trim()).toBe(expected);
});

test('an empty answer is a failure, except for a deletion', async () => {
  stubServer({ [SERVER_URL]: () => status(204) });
  await expect(api.getAssignmentActivityDetails(4)).rejects.toMatchObject({ reason: 'unreadable' });
  await expect(api.saveParticipantAssignmentResponse(BODY)).rejects.toMatchObject({ reason: 'unreadable' });
  await expect(api.deleteFileAttachment({ attachmentId: 9 })).resolves.toBe('');
});
