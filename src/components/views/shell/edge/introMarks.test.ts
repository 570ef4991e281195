import { LocalStorage } from '@/core/storage/LocalStorage';

import { storedTexts } from '@test/platform/storage/keyValueStore';
import { signIn } from '@test/signIn';
import { markUserIntroSeen } from './introMarks';

const settled = () => new Promise(setImmediate);

beforeEach(() => storedTexts.clear());

test.each([
  ['once by default', {}, 0, [true]],
  ['as often as the organisation wants', { introScreenShowCountAfterLogin: 3 }, 0, [false, false, true]],
  ['a last time when the count has been lowered', { introScreenShowCountAfterLogin: 2 }, 4, [true]],
  ['every time', { showIntroScreenAfterEveryTimeLoginEnabled: true }, 0, [false, false]],
])('the intro after sign-in is shown %s', async (_, entitlements, shownBefore, doneAfterEach) => {
  const { userId } = signIn({ appEntitlements: { showIntroScreenEnabled: true, ...entitlements } });
  if (shownBefore) await LocalStorage.setItem(`keyIntroScreenShownCount${userId}`, shownBefore);

  for (const isDone of doneAfterEach) {
    await markUserIntroSeen();
    await settled();
    expect(await LocalStorage.getItem(`keyUserIntro_${userId}`)).toBe(isDone ? '1' : null);
  }
});
