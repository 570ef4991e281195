import { AppConfig } from '@/core/AppConfig';
import { requestJson } from '@/core/http/requestJson';
import type { ScreenNavigator } from '@/core/navigateTo';
import { services } from '@/core/services';
import { texts } from '@/language/texts';
import { openLink } from '@/platform/links/openLink';

/** Opens a live module's meeting outside the app, unless `screen` is left meanwhile. Tells the learner when that fails. */
export async function onLaunchExternalURL(moduleId: number | string, screen?: ScreenNavigator) {
  if (!moduleId) return;
  const { urlNotAvailable, failedLaunchingUrl } = texts().loginView.alert;
  const path = `api/livemodule/getZoomJoinUrl/${encodeURIComponent(moduleId)}`;
  const failure = await requestJson<{ url?: string } | undefined>(AppConfig.getApiUrl(path)).then(
    async (answer) => {
      if (screen?.isFocused() === false) return undefined;
      if (!answer?.url) return urlNotAvailable;
      return (await openLink(answer.url)) ? undefined : failedLaunchingUrl;
    },
    () => failedLaunchingUrl,
  );
  if (failure) services.showNotice({ text: failure, color: 'ALERT' });
}
