import { optionStateOf } from './optionStateOf';

test.each([
  // The service's verdict, chosen, verdicts show
  [true, false, true, 'correct'],
  [false, true, true, 'wrong'],
  [false, false, true, 'plain'],
  [null, true, true, 'selected'],
  [true, false, false, 'plain'],
  [false, true, false, 'selected'],
])('verdict %s, chosen %s, revealed %s: %s', (isCorrect, isSelected, showsVerdicts, state) => {
  expect(optionStateOf({ optionNumber: 1, text: '', isCorrect }, isSelected, showsVerdicts)).toBe(state);
});
