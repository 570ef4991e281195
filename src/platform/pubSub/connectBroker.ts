import type { BrokerFrame, ClientFrame } from './BrokerFrames';
import type { ConnectPubSub, Occupant } from './PubSub';

const RECONNECT_MS = 3000;

/** Publish/subscribe over one plain WebSocket, which is opened again whenever it drops. */
export const connectBroker: ConnectPubSub = ({ brokerUrl, uuid }, listener) => {
  const subscriptions: ClientFrame[] = [];
  const unsent: ClientFrame[] = [];
  const questions = new Map<number, { resolve(occupants: Occupant[]): void; reject(error: Error): void }>();
  let lastQuestionId = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let socket = open();

  function open() {
    const opening = new WebSocket(`${brokerUrl}?uuid=${encodeURIComponent(uuid)}`);
    opening.onopen = () => [...subscriptions, ...unsent.splice(0)].forEach(send);
    opening.onmessage = ({ data }) => receive(JSON.parse(data));
    // Every error is followed by a close.
    opening.onerror = () => {};
    opening.onclose = () => {
      giveUpWaiting();
      retry = setTimeout(() => (socket = open()), RECONNECT_MS);
    };
    return opening;
  }

  function send(frame: ClientFrame) {
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(frame));
    else if (frame.type !== 'subscribe') unsent.push(frame);
  }

  function receive(frame: BrokerFrame) {
    if (frame.type === 'message') return listener.onMessage(frame);
    if (frame.type === 'leave') return listener.onLeave(frame);
    questions.get(frame.id)?.resolve(frame.occupants);
    questions.delete(frame.id);
  }

  function giveUpWaiting() {
    questions.forEach(({ reject }) => reject(new Error('The connection to the broker has closed.')));
    questions.clear();
    unsent.length = 0;
  }

  return {
    subscribe(channels, options) {
      const frame: ClientFrame = { type: 'subscribe', channels, ...options };
      subscriptions.push(frame);
      send(frame);
    },
    publish: (channel, message) => send({ type: 'publish', channel, message }),
    hereNow: (channels) =>
      new Promise((resolve, reject) => {
        questions.set(++lastQuestionId, { resolve, reject });
        send({ type: 'hereNow', id: lastQuestionId, channels });
      }),
    close() {
      clearTimeout(retry);
      socket.onmessage = socket.onclose = null;
      socket.close();
      giveUpWaiting();
    },
  };
};
