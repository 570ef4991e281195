/** Runs the step for one index after another. A step that never calls `next` ends the run, without `done`. */
export function executeInSequence(
  items: readonly unknown[],
  step: (index: number, next: () => void) => void,
  done: () => void = () => {},
  { startIndex = 0, endIndex = 0 } = {},
) {
  const last = endIndex || items.length - 1;
  const run = (index: number) => (index > last ? done() : step(index, () => run(index + 1)));
  run(startIndex);
}
