import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { editionSetting } from '@/core/state/buildSettings';
import { LocalStorage } from '@/core/storage/LocalStorage';

const { keys } = LocalStorage;

/** The intro before sign-in comes at every start, unless the edition says "false" in so many words. */
export function markLoginIntroSeen() {
  if (editionSetting('SHOW_LOGIN_INTRO_EVERY_TIME') === 'false')
    void LocalStorage.setItem(keys.keyLoginIntro, 'true');
}

/** Counts a showing after sign-in, and marks the intro as done at the last one. Doesn't wait for the writes. */
export async function markUserIntroSeen() {
  const { canShowIntroScreen, canShowIntroScreenAfterEveryTimeLogin, introScreenShowCountAfterLogin } =
    ApplicationConfiguration;
  const user = AppConfig.getAppUser();
  if (!user || !canShowIntroScreen || canShowIntroScreenAfterEveryTimeLogin) return;

  if (introScreenShowCountAfterLogin > 1) {
    const countKey = `${keys.keyIntroScreenShownCount}${user.userId}`;
    const count = (Number(await LocalStorage.getItem(countKey)) || 0) + 1;
    void LocalStorage.setItem(countKey, count);
    if (count < introScreenShowCountAfterLogin) return;
  }
  void LocalStorage.setItem(`${keys.keyUserIntro}${user.userId}`, AppConfig.introScreenOpenState);
}
