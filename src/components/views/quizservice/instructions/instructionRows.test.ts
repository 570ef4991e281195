import { instructionRows } from './instructionRows';

const plain = {
  customInstruction: null,
  quizLimitMinutes: 0,
  sectionSummary: [{ name: 'All', totalQuestion: 1 }],
  totalSection: 1,
  totalQuestion: 1,
  isShowSubmittedInstruction: false,
};
const CONNECTION = 'Please make sure you have a stable internet connection.';
const sentencesOf = (config: object) =>
  instructionRows({ ...plain, ...config }).map((row) => row.instructionText);

test('the plainest quiz has two rows', () => {
  expect(sentencesOf({})).toEqual(['You have unlimited time to answer 1 question.', CONNECTION]);
});

test('time, finality, sections and the own instruction stand in their order', () => {
  const sectionSummary = Object.entries({ Basics: 2, Advanced: 1, Final: 5 }).map(
    ([name, totalQuestion]) => ({ name, totalQuestion }),
  );
  expect(
    sentencesOf({
      quizLimitMinutes: 20,
      totalQuestion: 8,
      totalSection: 3,
      sectionSummary,
      isShowSubmittedInstruction: true,
      customInstruction: '<b>No notes</b>',
    }),
  ).toEqual([
    expect.stringMatching(/^You have 20 minutes to .* 8 questions\./),
    expect.stringContaining('treated as final'),
    'There are 3 sections. Basics has 2 questions, Advanced has 1 question and Final has 5 questions.',
    CONNECTION,
    '<b>No notes</b>',
  ]);
});
