import type { BrokerFrame } from '@/platform/pubSub/BrokerFrames';
import type { Occupant } from '@/platform/pubSub/PubSub';

interface Subscription {
  withPresence?: boolean;
  /** What the others learn of this member when they ask who is there. */
  state?: unknown;
}

interface Member {
  uuid: string;
  channels: Map<string, Subscription>;
  hear(frame: BrokerFrame): void;
}

export type Broker = ReturnType<typeof makeBroker>;

/** Stands in for the publish/subscribe service. Its members are the apps' sockets and the instructors. */
export function makeBroker() {
  const members = new Set<Member>();
  const membersOf = (channel: string) => [...members].filter(({ channels }) => channels.has(channel));

  function publish(publisher: string, channel: string, message: unknown) {
    for (const member of membersOf(channel)) member.hear({ type: 'message', channel, publisher, message });
  }

  function join(uuid: string, hear: Member['hear']) {
    const member: Member = { uuid, channels: new Map(), hear };
    members.add(member);
    return {
      subscribe(channels: string[], subscription: Subscription = {}) {
        for (const channel of channels) member.channels.set(channel, subscription);
      },
      publish: (channel: string, message: unknown) => publish(uuid, channel, message),
      leave() {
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

  return { join, publish, hereNow };
}
