import PubNub from 'pubnub';

import type { ConnectPubSub } from './PubSub';

export const connectPubNub: ConnectPubSub = (settings, listener) => {
  const { uuid, presenceTimeout, subscribeKey, publishKey, origin } = settings;
  const pubnub = new PubNub({
    userId: uuid,
    subscribeKey,
    publishKey,
    presenceTimeout,
    ssl: true,
    ...(origin && { origin }),
    // Without these two, the subscriptions end for good in the first tunnel.
    restore: true,
    autoNetworkDetection: true,
  });
  pubnub.addListener({
    message: ({ channel, publisher, message }) => listener.onMessage({ channel, publisher, message }),
    presence(event) {
      if (event.action === 'leave') listener.onLeave({ channel: event.channel, uuid: event.uuid });
    },
  });

  return {
    subscribe: (channels, options) => pubnub.subscribe({ channels, ...options }),
    publish(channel, message) {
      pubnub.publish({ channel, message: message as PubNub.Payload, storeInHistory: false }).catch(() => {});
    },
    async hereNow(channels) {
      const answer = await pubnub.hereNow({ channels, includeState: true });
      return Object.entries(answer.channels).flatMap(([channel, { occupants }]) =>
        occupants.map((occupant) => ({ channel, ...occupant })),
      );
    },
    close() {
      pubnub.removeAllListeners();
      pubnub.unsubscribeAll();
      pubnub.destroy();
    },
  };
};
