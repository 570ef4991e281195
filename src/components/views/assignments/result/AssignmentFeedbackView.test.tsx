import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { fakeNavigator } from '@test/navigator';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { Attachment } from '@/components/views/media/attachment/Attachment';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AssignmentFeedbackView } from './AssignmentFeedbackView';

const pass = () => act(() => jest.advanceTimersByTimeAsync(500));
const card = (number: number) => within(screen.getByTestId(`evaluation-${number}`));

function open(allowGrading: boolean) {
  const further = { gradedByUserId: 3, usersRubricGrades: [{ score: 0.5 }, { score: 0 }, { score: 12 }] };
  const params = {
    gradeReceived: {
      grade: 8,
      comment: 'Clear',
      gradedByUserId: 2,
      averageGrade: 7.5,
      additionalEvaluations: [further],
    },
    questionId: 1,
    maxPoint: '10',
    feedbackAttachments: [new Attachment({ fileUrl: 'files/Marked.pdf', uploadedBy: 3 })],
    allowGrading,
  };
  render(
    <AssignmentFeedbackView navigation={fakeNavigator().navigation as never} route={{ params } as never} />,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  signIn();
});
afterEach(() => jest.useRealTimers());

test('each evaluator has a card with their own grade and files', () => {
  open(true);
  expect(screen.getByText('Average score: 7.50/10')).toBeTruthy();
  expect(card(1).getByText('8.00/10')).toBeTruthy();
  expect(card(1).queryByText('Marked.pdf')).toBeNull();
  expect(card(2).getByText('-/10')).toBeTruthy();
  expect(card(2).getByText('Marked.pdf')).toBeTruthy();
});

test('without grading there are only comments and files', () => {
  open(false);
  expect(card(1).getByText('Clear')).toBeTruthy();
  expect(screen.queryByText(/\/10|View grades/)).toBeNull();
});

test("a rubric that fails can be asked for again; it marks that evaluator's scores, within grades 1 to 10", async () => {
  const elements = [1, 2, 3].map((rubricId) => ({ rubricId, targetScore: 10, weightage: 30 }));
  const answers = [status(500), elements];
  stubServer({ 'getAssignmentQuestionRubrics?questionId=1': () => answers.shift() });
  open(true);
  fireEvent.press(card(2).getByText('View grades'));
  await pass();
  fireEvent.press(screen.getByText('Try Again'));
  await pass();
  expect(screen.getByText('Grades - Evaluation 2')).toBeTruthy();
  const markers = screen.getAllByTestId('scoreMarker');
  expect(markers).toHaveLength(2);
  expect(markers[0]).toHaveStyle({ backgroundColor: CurrentTheme.Theme.GRADE_1 });
  expect(markers[1]).toHaveStyle({ backgroundColor: CurrentTheme.Theme.GRADE_10 });
});
