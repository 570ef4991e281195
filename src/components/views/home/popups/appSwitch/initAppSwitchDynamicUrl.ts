import { showNotice } from '@/components/notice/showNotice';
import { buildAppSwitchLink } from '@/core/config/appSwitchLink';
import { plainClient } from '@/core/http/plainClient';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { openLink } from '@/platform/links/openLink';

const TIME_LIMIT_MS = 10_000;

/** Hands this edition to the maker's app, by a link that leads through the store where that isn't installed. */
export async function initAppSwitchDynamicUrl() {
  const shortLink = await fetchShortLink().catch(() => undefined);
  if (shortLink && (await openLink(shortLink))) return;
  showNotice({ text: texts().common.appSwitchModal.errorGettingShortLink, color: 'ALERT' });
}

async function fetchShortLink() {
  const { SHORT_LINK_SERVICE_URL, FIREBASE_WEB_API_KEY } = buildSettings;
  const answer = await plainClient.json<{ shortLink?: string } | undefined>(
    `${SHORT_LINK_SERVICE_URL}v1/shortLinks?key=${FIREBASE_WEB_API_KEY}`,
    {
      method: 'POST',
      body: { dynamicLinkInfo: dynamicLinkInfo(), suffix: { option: 'SHORT' } },
      isAnonymous: true,
      timeout: TIME_LIMIT_MS,
    },
  );
  return answer?.shortLink;
}

const releasedOf = (appIds = '') => appIds.split(',')[0];

const dynamicLinkInfo = () => ({
  domainUriPrefix:
    buildSettings[PlatformUtils.isiOS() ? 'SHORT_LINK_DOMAIN_IOS' : 'SHORT_LINK_DOMAIN_ANDROID'],
  link: buildAppSwitchLink(),
  androidInfo: { androidPackageName: releasedOf(buildSettings.MAKER_APP_IDS) },
  iosInfo: {
    iosBundleId: releasedOf(buildSettings.MAKER_IOS_APP_IDS),
    iosAppStoreId: buildSettings.MAKER_APP_STORE_ID,
  },
  navigationInfo: { enableForcedRedirect: true },
});
