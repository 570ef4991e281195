const MOST_FRAMES = 4;

/** Its message and the nearest functions. The app's errors aren't instances of Node's `Error`. */
export function describeError(error: unknown) {
  const lines = String((error as Error | undefined)?.stack ?? error).split('\n');
  const isFrame = (line: string) => /^\s+at /.test(line);
  const functions = lines
    .filter(isFrame)
    .flatMap((frame) => /at (?:async |new )?(\S+) \(/.exec(frame)?.[1] ?? []);
  const message = lines
    .filter((line) => !isFrame(line))
    .join(' ')
    .trim()
    .slice(0, 400);
  return functions.length ? `${message}, in ${functions.slice(0, MOST_FRAMES).join(' ‹ ')}` : message;
}
