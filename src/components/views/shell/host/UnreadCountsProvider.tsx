import { type PropsWithChildren, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';

import { countUnread, onUnreadChange } from '@/components/views/chat/service/unreadConversations';
import { EventBus } from '@/core/state/EventBus';
import { Notification } from '@/models/notification/Notification';
import { GlobalContext } from '@/navigation/GlobalContext';

/** Keeps the counts that the chat tab and the bell show. A new count redraws only those who read it. */
export function UnreadCountsProvider({ children }: PropsWithChildren) {
  const unreadConversationCount = useSyncExternalStore(onUnreadChange, countUnread);
  const unreadNotificationCount = useUnreadNotificationCount();
  const counts = useMemo(
    () => ({ unreadConversationCount, unreadNotificationCount }),
    [unreadConversationCount, unreadNotificationCount],
  );
  return <GlobalContext value={counts}>{children}</GlobalContext>;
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
