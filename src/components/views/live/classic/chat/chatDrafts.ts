import { createContext, use, useState } from 'react';

/** By room. */
export const ChatDraftsContext = createContext<Map<string, string> | undefined>(undefined);

/** What has been typed and not sent. A private message may take its composer away at any moment. */
export function useChatDraft(roomId: string) {
  const drafts = use(ChatDraftsContext);
  const [text, setText] = useState(drafts?.get(roomId) ?? '');

  function change(next: string) {
    drafts?.set(roomId, next);
    setText(next);
  }
  return [text, change] as const;
}
