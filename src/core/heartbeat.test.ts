import { createHeartbeat } from './heartbeat';

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** A heartbeat of 30 seconds whose answers take 10, and the seconds at which it has beaten. */
function slowHeartbeat({ afterAnswer = false, fails = false }) {
  const beats: number[] = [];
  const heartbeat = createHeartbeat({ seconds: 30, afterAnswer }, () => {
    beats.push(Date.now() / 1000);
    return new Promise((resolve, reject) => setTimeout(fails ? reject : resolve, 10_000));
  });
  heartbeat.start();
  return { heartbeat, beats };
}

beforeEach(() => jest.useFakeTimers({ now: 0 }));
afterEach(() => jest.useRealTimers());

test.each([
  [{}, [30, 60, 90]],
  [{ fails: true }, [30, 60, 90]],
  [{ afterAnswer: true }, [30, 70, 110]],
  [{ afterAnswer: true, fails: true }, [30, 70, 110]],
])('%j beats at %j seconds', async (options, expected) => {
  const { beats } = slowHeartbeat(options);
  await pass(115);
  expect(beats).toEqual(expected);
});

describe.each([false, true])('while an answer is awaited (afterAnswer: %s)', (afterAnswer) => {
  test('a stop is final', async () => {
    const { heartbeat, beats } = slowHeartbeat({ afterAnswer });
    await pass(35);
    heartbeat.stop();
    await pass(300);
    expect(beats).toEqual([30]);
  });

  test('a new start replaces the running one', async () => {
    const { heartbeat, beats } = slowHeartbeat({ afterAnswer });
    await pass(35);
    heartbeat.start();
    await pass(55);
    expect(beats).toEqual([30, 65]);
  });
});
