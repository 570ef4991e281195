/*
 * Passes messages between members in memory, channel by channel. A caller joins with a uuid and a
 * listener, and then subscribes, publishes and leaves through the handle it gets back. Delivery is
 * synchronous: publish returns after the subscribed listeners have run. Two logs serve latecomers:
 * the short one is replayed on subscribing, the stored one is read by channel and time.
 */
import type { BrokerFrame } from '@/platform/pubSub/BrokerFrames';
import type { Occupant, Subscription } from '@/platform/pubSub/PubSub';

interface Member {
  uuid: string;
  /**
   * Subscribing to a channel again replaces its earlier subscription.
   */
  channels: Map<string, Subscription>;
  hear(frame: BrokerFrame): void;
}

/** So many are told to whoever was away for a while. */
const RECENT = 100;

export type Broker = ReturnType<typeof makeBroker>;

/** Stands in for the publish/subscribe service. Its members are the apps' sockets and the instructors. */
export function makeBroker() {
  const members = new Set<Member>();
  const recent: { time: number; frame: BrokerFrame & { type: 'message' } }[] = [];
  const stored: { channel: string; time: number; message: unknown }[] = [];
  const membersOf = (channel: string) => [...members].filter(({ channels }) => channels.has(channel));

  // The sender hears its own message too if it is subscribed to the channel.
  function publish(publisher: string, channel: string, message: unknown) {
    const frame = { type: 'message', channel, publisher, message } as const;
    recent.push({ time: Date.now(), frame });
    if (recent.length > RECENT) recent.shift();
    for (const member of membersOf(channel)) member.hear(frame);
  }

  function join(uuid: string, hear: Member['hear']) {
    const member: Member = { uuid, channels: new Map(), hear };
    members.add(member);
    return {
      // Without since nothing is replayed, as no time is later than Infinity. With since at 1000,
      // a frame from 1000 is skipped and one from 1001 is heard.
      subscribe(channels: string[], subscription: Subscription = {}, since = Infinity) {
        for (const channel of channels) member.channels.set(channel, subscription);
        for (const { time, frame } of recent)
          if (time > since && channels.includes(frame.channel)) hear(frame);
      },
      publish: (channel: string, message: unknown) => publish(uuid, channel, message),
      /** Also keeps it, for those who come later. The app's own messages are never kept. */
      publishForGood(channel: string, message: unknown) {
        store(channel, message);
        publish(uuid, channel, message);
      },
      leave() {
        // Removed first, so that the one who leaves isn't told of it.
        members.delete(member);
        for (const channel of member.channels.keys())
          for (const other of membersOf(channel))
            if (other.channels.get(channel)?.withPresence) other.hear({ type: 'leave', channel, uuid });
      },
    };
  }

  const hereNow = (channels: string[]): Occupant[] =>
    channels.flatMap((channel) =>
      membersOf(channel).map((member) => ({
        channel,
        uuid: member.uuid,
        state: member.channels.get(channel)?.state,
      })),
    );

  /** As if it had been said while nobody listened. */
  function store(channel: string, message: unknown, time = Date.now()) {
    stored.push({ channel, time, message });
  }

  // A message at from is included and one at to is not, so adjoining spans share none. Sorting is
  // needed because store accepts a time in the past.
  const storedMessages = (wanted: string, from: number, to: number) =>
    stored
      .filter(({ channel, time }) => channel === wanted && time >= from && time < to)
      .sort((one, other) => one.time - other.time)
      .map(({ message }) => message);

  return { join, publish, hereNow, store, storedMessages };
}
