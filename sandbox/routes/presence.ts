/*
 * Connects a WebSocket to the shared broker. Opening joins the broker under the uuid from the
 * query, frames from the client are turned into broker calls by `obey`, and closing leaves again.
 * Questions are answered with the frame's own id, so that the client can match answers to them.
 */
import { upgradeWebSocket } from '@hono/node-server';
import type { Context } from 'hono';

import type { BrokerFrame, ClientFrame } from '@/platform/pubSub/BrokerFrames';

import type { Broker } from '../server/broker';
import { refuse } from '../server/failures';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const UNSUPPORTED_DATA = 1003;

/** The broker's socket. Like the service that it stands in for, it knows nothing of the app's sign-in. */
export const presence = routeGroup();

presence.get(
  '/presence',
  upgradeWebSocket((c: Context<SandboxEnv>) => {
    const { broker } = c.var;
    // `||` rather than `??`, so an empty uuid is refused too.
    const uuid = c.req.query('uuid') || refuse(400, 'The uuid is missing.');
    let member: ReturnType<Broker['join']> | undefined;
    let send: (frame: BrokerFrame) => void;

    function obey(frame: ClientFrame) {
      switch (frame.type) {
        case 'subscribe': {
          const { channels, withPresence, state, since } = frame;
          return member?.subscribe(channels, { withPresence, state }, since);
        }
        case 'publish':
          return member?.publish(frame.channel, frame.message);
        case 'hereNow':
          return send({ type: 'answer', id: frame.id, answer: broker.hereNow(frame.channels) });
        case 'storedMessages': {
          const answer = broker.storedMessages(frame.channel, frame.from, frame.to);
          return send({ type: 'answer', id: frame.id, answer });
        }
      }
    }

    return {
      onOpen(_, socket) {
        // Set before joining, because the broker is handed this function.
        send = (frame) => socket.send(JSON.stringify(frame));
        member = broker.join(uuid, send);
      },
      onMessage({ data }, socket) {
        // The try covers `obey` as well, so a frame that parses but makes a call throw also closes
        // the socket. A type that matches no case is ignored.
        try {
          obey(JSON.parse(String(data)));
        } catch {
          socket.close(UNSUPPORTED_DATA, 'The broker cannot read this frame.');
        }
      },
      // The member is missing if the socket closes before it was opened.
      onClose: () => member?.leave(),
    };
  }),
);
