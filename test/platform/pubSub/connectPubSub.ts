import type { ConnectPubSub } from '../../../src/platform/pubSub/PubSub';
import { makeBroker } from '../../../sandbox/server/broker';

/** The service in memory. A test joins it, or publishes on it, as the instructor. */
export const broker = makeBroker();

export const connectPubSub: ConnectPubSub = ({ uuid }, listener) => {
  const member = broker.join(uuid, (frame) => {
    if (frame.type === 'message') listener.onMessage(frame);
    if (frame.type === 'leave') listener.onLeave(frame);
  });
  return {
    subscribe: member.subscribe,
    publish: member.publish,
    hereNow: async (channels) => broker.hereNow(channels),
    close: member.leave,
  };
};
