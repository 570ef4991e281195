import { getAssessmentScoresheetTableData } from './assessmentTables';

test('only a question without a score can be evaluated; a given zero is a score, the number 0 is none', () => {
  const questions = [4, '0', 0, null].map((score, index) => ({
    questionId: index,
    questionName: 'Q',
    score,
  }));
  const [open, graded] = getAssessmentScoresheetTableData([
    { questions },
    { questions: questions.slice(0, 2) },
  ]);
  expect(open!.rows.map(({ label, value, buttonName }) => [label, value, !!buttonName])).toEqual([
    ['01. Q', 4, false],
    ['02. Q', '0', false],
    ['03. Q', '-', true],
    ['04. Q', '-', true],
  ]);
  expect([open!.shouldHideFooterButton, graded!.shouldHideFooterButton]).toEqual([false, true]);
});
