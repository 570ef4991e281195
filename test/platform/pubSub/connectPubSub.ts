import type { ConnectPubSub } from '../../../src/platform/pubSub/PubSub';
import { makeBroker } from '../../../sandbox/server/broker';

/** The service in memory. A test joins it, or publishes on it, as the instructor. */
export const broker = makeBroker();

export const connectPubSub: ConnectPubSub = ({ uuid }, listener) => {
  const member = broker.join(uuid, (frame) => {
    if (frame.type === 'message') listener.onMessage(frame);
    if (frame.type === 'leave') listener.onLeave(frame);
  });
  let isClosed = false;
  /** Questions that are still open when the client closes fail. */
  async function answer<T>(find: () => T) {
    await Promise.resolve();
    if (isClosed) throw new Error('The connection has closed.');
    return find();
  }
  return {
    subscribe: member.subscribe,
    publish: member.publish,
    hereNow: (channels) => answer(() => broker.hereNow(channels)),
    storedMessages: (...range) => answer(() => broker.storedMessages(...range)),
    close() {
      isClosed = true;
      member.leave();
    },
  };
};
