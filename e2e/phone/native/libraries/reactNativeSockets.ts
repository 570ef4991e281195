import { once } from 'node:events';
import { WebSocket } from 'ws';

import type { NativeLibrary } from '../NativeLibrary';

/** Real sockets to the sandbox's port, whatever host they name. The clock stands while a frame travels. */
export const reactNativeSockets: NativeLibrary = (phone) => {
  const { clock, network } = phone;
  const sockets = new Map<number, WebSocket>();
  const tell = (name: string, event: object) => clock.after(0, () => phone.emit(name, event));

  /** Frames keep their order, so the answer to a ping comes after all that was sent before it. */
  const flush = (socket: WebSocket) =>
    new Promise<void>((resolve) => {
      if (socket.readyState !== WebSocket.OPEN) return resolve();
      const done = () => {
        socket.off('pong', done).off('close', done);
        resolve();
      };
      socket.on('pong', done).on('close', done).ping();
    });

  return {
    modules: {
      WebSocketModule: {
        connect(url: string, _protocols: unknown, _options: unknown, id: number) {
          const { pathname, search } = new URL(url);
          const socket = new WebSocket(`ws://127.0.0.1:${network.sandbox.port}${pathname}${search}`)
            // Each frame on its way waits for a pong of its own.
            .setMaxListeners(0)
            .on('open', () => tell('websocketOpen', { id, protocol: '' }))
            .on('message', (data) => tell('websocketMessage', { id, type: 'text', data: String(data) }))
            .on('error', ({ message }) => tell('websocketFailed', { id, message }))
            .on('close', (code) => tell('websocketClosed', { id, code, reason: '' }));
          sockets.set(id, socket);
          network.socketFlushes.add(() => flush(socket));
          clock.holdFor(
            once(socket, 'open').then(
              () => flush(socket),
              () => {},
            ),
          );
        },
        send(text: string, id: number) {
          const socket = sockets.get(id)!;
          socket.send(text);
          clock.holdFor(flush(socket));
        },
        close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
      },
    },
  };
};
