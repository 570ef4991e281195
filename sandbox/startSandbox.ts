import { serve } from '@hono/node-server';
import { once } from 'node:events';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { WebSocketServer } from 'ws';

import { WEB_BUILD, makeSandbox } from './makeSandbox';
import { realWait } from './server/orders';

export type RunningSandbox = Awaited<ReturnType<typeof startSandbox>>;

/** A sandbox that listens: on a free port of this machine, unless told otherwise. */
export async function startSandbox({
  port = 0,
  hostname = '127.0.0.1',
  webRoot = WEB_BUILD,
  wait = realWait,
} = {}) {
  const sandbox = makeSandbox({ webRoot, wait });
  const sockets = new WebSocketServer({ noServer: true });
  const server = serve({
    fetch: sandbox.app.fetch,
    port,
    hostname,
    websocket: { server: sockets },
    // A long comment with files travels in a header.
    serverOptions: { maxHeaderSize: 32 * 1024 },
    overrideGlobalObjects: false,
  }) as Server;
  await once(server, 'listening');

  async function stop() {
    sockets.clients.forEach((socket) => socket.terminate());
    server.close().closeAllConnections();
    await once(server, 'close');
  }

  return Object.assign(sandbox, { port: (server.address() as AddressInfo).port, stop });
}
