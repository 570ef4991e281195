import { pause } from '@/core/base/pause';

import { makeSaver } from './makeSaver';
import { givenLevels, levelsOf, withLevel, withoutLevels } from './skillLevels';

const entry = (skillId: number, competencyLevel = 0) => ({
  skillId,
  assessmentId: 10 * skillId,
  competencyLevel,
});

test('an assessment opens with its levels; one that is taken back is still told to the server', () => {
  const opened = levelsOf([entry(1, 2), entry(2)]);
  expect(opened).toEqual([{ competencyLevel: 2, skillId: 1, assessmentId: 10 }]);
  expect(withLevel(opened, entry(2), 0)).toEqual(opened);

  const rated = withLevel(withLevel(opened, entry(2), 4), entry(1), 0);
  expect(JSON.stringify(rated)).toBe(
    '[{"competencyLevel":0,"skillId":1,"assessmentId":10},{"competencyLevel":4,"skillId":2,"assessmentId":20}]',
  );
  expect(givenLevels(rated)).toEqual([rated[1]]);
  expect(withoutLevels(rated).map(({ competencyLevel }) => competencyLevel)).toEqual([0, 0]);
});

test('saves go out one at a time, the newest of the waiting ones, and the last step after them all', async () => {
  const log: string[] = [];
  async function send(state: string) {
    log.push(`+${state}`);
    await pause(5);
    log.push(`-${state}`);
  }
  const saver = makeSaver(send, jest.fn());
  for (const state of ['1', '2', '3']) saver.save(state);
  const finished = saver.finish(() => send('last'));
  saver.save('too late');
  await finished;
  expect(log.join(' ')).toBe('+1 -1 +3 -3 +last -last');
});

test('a failed save can be tried again, and a failed last step lets saving go on', async () => {
  const sent: string[] = [];
  const retries: (() => void)[] = [];
  const saver = makeSaver(
    async (state: string) => {
      sent.push(state);
      if (sent.length === 1) throw new Error('500');
    },
    (_error, retry) => retries.push(retry),
  );
  saver.save('1');
  await pause(0);
  await expect(saver.finish(() => Promise.reject(new Error('500')))).rejects.toThrow('500');
  retries[0]!();
  await pause(0);
  expect(sent).toEqual(['1', '1']);
});
