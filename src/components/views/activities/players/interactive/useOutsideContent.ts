import { useEffect, useRef, useState } from 'react';

import { InAppBrowser } from '@/components/webpage/InAppBrowser';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { AppConfig } from '@/core/AppConfig';
import { parseObject } from '@/core/base/json';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { presenceService } from '@/models/live/presenceService';
import { openLink } from '@/platform/links/openLink';
import { connectPubSub } from '@/platform/pubSub/connectPubSub';
import type { PubSubClient } from '@/platform/pubSub/PubSub';

const PRESENCE_TIMEOUT_SECONDS = 300;

/**
 * For content that is set to open in a browser; undefined for any other. It talks to the app over a channel
 * whose name its address carries.
 */
export function useOutsideContent(
  { player, variantId }: PlayerSession,
  launchUrl: string,
  onText: (text: unknown) => void,
) {
  const [{ opensInNewTab, openInBrowser }] = useState(() => parseObject(player.metaInformation) ?? {});
  const [channel] = useState(
    () => `scrom:tovrin:u-${AppConfig.getAppUser()?.userId}:a-${variantId}:${Date.now()}`,
  );
  const client = useRef<PubSubClient>(undefined);
  const hear = useLatestCallback(onText);
  const opensOutside = !!(opensInNewTab || openInBrowser);

  useEffect(() => {
    if (!opensOutside) return;
    const uuid = String(Date.now());
    const connected = connectPubSub(
      { ...presenceService(), uuid, presenceTimeout: PRESENCE_TIMEOUT_SECONDS },
      { onMessage: ({ publisher, message }) => publisher !== uuid && hear(message), onLeave() {} },
    );
    connected.subscribe([channel]);
    client.current = connected;
    return () => connected.close();
  }, [opensOutside, channel, hear]);

  if (!opensOutside) return undefined;
  return {
    send: (message: object) => client.current?.publish(channel, JSON.stringify(message)),
    open() {
      const url = `${launchUrl}${launchUrl.includes('?') ? '&' : '?'}isPubnub=true&channelName=${channel}`;
      void (openInBrowser ? openLink(url) : InAppBrowser.openUrl(url));
    },
  };
}
