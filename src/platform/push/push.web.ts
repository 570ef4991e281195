import { takeFromAddress } from '@/platform/links/takeFromAddress.web';

import { noPush } from './noPush';
import type { OpenedNotification, PushMessage, PushService } from './PushService';
import { showCard } from './showCard.web';

// A browser gets no pushes. In the workbench the sandbox sends them over a socket, and a column of cards is the tray.

const tray = new Map<string, { notification: OpenedNotification; remove: () => void }>();
const onMessage = new Set<(message: PushMessage) => void>();
const onOpened = new Set<(notification: OpenedNotification) => void>();
const onShown = new Set<() => void>();
let socket: WebSocket | undefined;
let opening: OpenedNotification | undefined;

function close() {
  socket?.close();
  socket = undefined;
}

function takeOut(id: string) {
  tray.get(id)?.remove();
  tray.delete(id);
}

function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const push: PushService = {
  ...noPush,
  hasPermission: async () => socket !== undefined,

  async getToken(sandboxUrl) {
    close();
    if (!sandboxUrl) return '';
    const token = `browser-${Math.random().toString(36).slice(2)}`;
    socket = new WebSocket(`${sandboxUrl.replace(/^http/, 'ws')}/push?token=${token}`);
    socket.onmessage = ({ data }) => {
      const message = JSON.parse(String(data)) as PushMessage;
      onMessage.forEach((listener) => listener(message));
    };
    return token;
  },
  deleteToken: async () => close(),

  /**
   * In the workbench it arrives as links do: "?notification=" holds, as JSON, what it was shown with. Elsewhere anybody
   * could send such an address, and open a chat under another's name.
   */
  async getOpeningNotification(sandboxUrl) {
    const tapped = sandboxUrl && takeFromAddress('notification');
    if (tapped) {
      const data = JSON.parse(tapped) as OpenedNotification['data'];
      opening = { id: `opening ${Date.now()}`, body: data.body as string | undefined, data };
    }
    return opening;
  },

  onMessage: (listener) => listen(onMessage, listener),
  onOpened: (listener) => listen(onOpened, listener),

  async show({ id, title, body, data, picture }) {
    takeOut(id);
    const notification = { id, body, data };
    const remove = showCard({ title, body, picture }, (isOpened) => {
      takeOut(id);
      if (isOpened) onOpened.forEach((listener) => listener(notification));
    });
    tray.set(id, { notification, remove });
    onShown.forEach((listener) => listener());
  },
  onShown: (listener) => listen(onShown, listener),
  async cancel(matches) {
    for (const [id, { notification }] of [...tray]) if (matches(notification)) takeOut(id);
  },
};
