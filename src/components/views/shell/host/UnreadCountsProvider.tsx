import { type PropsWithChildren, useLayoutEffect, useMemo, useState } from 'react';

import { AppConfig } from '@/core/AppConfig';
import { EventBus } from '@/core/state/EventBus';
import { useBusEvent } from '@/core/state/useBusEvent';
import { Notification } from '@/models/notification/Notification';
import { GlobalContext } from '@/navigation/GlobalContext';

interface ChatMessage {
  conversationId?: string;
  sentBy?: number | string;
  readBy?: Record<string, { userId?: number | string } | null> | null;
}

/** Keeps the counts that the chat tab and the bell show. A new count redraws only those who read it. */
export function UnreadCountsProvider({ children }: PropsWithChildren) {
  const unreadConversationCount = useUnreadConversationCount();
  const unreadNotificationCount = useUnreadNotificationCount();
  const counts = useMemo(
    () => ({ unreadConversationCount, unreadNotificationCount }),
    [unreadConversationCount, unreadNotificationCount],
  );
  return <GlobalContext value={counts}>{children}</GlobalContext>;
}

function useUnreadConversationCount() {
  const [unreadIds, setUnreadIds] = useState<string[]>([]);

  useBusEvent('chat:messageReceived', (...keyAndMessage) => {
    const message = keyAndMessage.at(-1) as ChatMessage | undefined;
    const id = message?.conversationId;
    if (!id) return;
    const unread = isRead(message) ? [] : [id];
    setUnreadIds((ids) => [...ids.filter((other) => other !== id), ...unread]);
  });
  return unreadIds.length;
}

function isRead({ sentBy, readBy }: ChatMessage) {
  const readers = Object.values(readBy ?? {}).map((reader) => reader?.userId);
  return [sentBy, ...readers].some((userId) => Number(userId) === AppConfig.getAppUser()?.userId);
}

function useUnreadNotificationCount() {
  const [count, setCount] = useState(-1);

  // Home asks in an effect of its own, which runs before an ordinary one of its host.
  useLayoutEffect(
    () =>
      EventBus.bind('inappnotification:refresh', (known) => {
        if (known) return setCount(known);
        void Notification.fetchNotificationCountAndUpdate({
          callback: ({ notificationsCount }) => setCount(notificationsCount),
        });
      }),
    [],
  );
  return count;
}
