import { executeInSequence } from './executeInSequence';

test.each([
  [3, {}, [0, 1, 2, 'done']],
  [4, { startIndex: 1, endIndex: 2 }, [1, 2, 'done']],
  [2, { endIndex: 0 }, [0, 1, 'done']],
  [0, {}, ['done']],
])('%i items with %j run as %j', (length, options, expected) => {
  const log: unknown[] = [];
  const step = (index: number, next: () => void) => {
    log.push(index);
    next();
  };
  executeInSequence(Array.from({ length }), step, () => log.push('done'), options);
  expect(log).toEqual(expected);
});

test('nothing follows until the step calls for it', () => {
  const [step, done] = [jest.fn(), jest.fn()];
  executeInSequence(['a', 'b'], step, done);
  expect(step).toHaveBeenCalledTimes(1);
  step.mock.lastCall[1]();
  expect(step).toHaveBeenCalledTimes(2);
  expect(done).not.toHaveBeenCalled();
});
