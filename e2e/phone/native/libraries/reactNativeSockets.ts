import { once } from 'node:events';
import { WebSocket } from 'ws';

import type { NativeLibrary } from '../NativeLibrary';

/** Real sockets to the sandbox's port, whatever host they name. The clock stands while a frame travels. */
export const reactNativeSockets: NativeLibrary = (phone) => {
  const { clock, engine, network } = phone;
  const sockets = new Map<number, WebSocket>();
  /** A socket closes a little later than the app that has opened it. */
  const tell = (name: string, event: object) =>
    clock.after(0, () => phone.engine === engine && phone.emit(name, event));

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

  const cut = (socket: WebSocket) =>
    new Promise<void>((resolve) => void socket.once('close', () => resolve()).terminate());

  return {
    modules: {
      WebSocketModule: {
        connect(url: string, _protocols: unknown, _options: unknown, id: number) {
          if (network.isCut) return void tell('websocketFailed', { id, message: 'There is no network.' });
          const { pathname, search } = new URL(url);
          const socket = new WebSocket(`ws://127.0.0.1:${network.sandbox.port}${pathname}${search}`)
            // Each frame on its way waits for a pong of its own.
            .setMaxListeners(0)
            .on('open', () => tell('websocketOpen', { id, protocol: '' }))
            .on('message', (data) => tell('websocketMessage', { id, type: 'text', data: String(data) }))
            .on('error', ({ message }) => tell('websocketFailed', { id, message }))
            .on('close', (code) => {
              network.sockets.delete(line);
              tell('websocketClosed', { id, code, reason: '' });
            });
          const line = { flush: () => flush(socket), cut: () => cut(socket) };
          sockets.set(id, socket);
          network.sockets.add(line);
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
