import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';

/** Where this edition publishes and subscribes: the part of a client's settings that all clients share. */
export const presenceService = () => ({
  ...AppConfig.getPubnubKey(),
  origin: buildSettings.PUBNUB_ORIGIN,
  brokerUrl: buildSettings.PRESENCE_BROKER_URL,
});

export function hasPresenceService() {
  const { subscribeKey, brokerUrl } = presenceService();
  return !!(subscribeKey || brokerUrl);
}
