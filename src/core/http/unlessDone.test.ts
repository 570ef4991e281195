import { newSendOnce } from './unlessDone';

test('what arrived while its answer was lost isn’t sent again, even if nobody could be asked at once', async () => {
  let isOffline = true;
  const things: string[] = [];
  const request = async () => {
    things.push('team');
    if (isOffline) throw new Error('No answer');
  };
  const isThere = async () => {
    if (isOffline) throw new Error('No answer');
    return things.length > 0;
  };

  const sendOnce = newSendOnce();
  await expect(sendOnce(request, isThere)).rejects.toThrow();
  isOffline = false;
  await sendOnce(request, isThere);
  expect(things).toEqual(['team']);
});
