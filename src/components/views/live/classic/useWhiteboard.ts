import { useRef } from 'react';

import { useDelayedCall } from '@/components/timers/useDelayedCall';
import type { PageMessageTable } from '@/components/webpage/pageMessages';
import type { WebPageHandle } from '@/components/webpage/WebPage';

import type { ChatPartner } from './LiveClassParts';
import { techSupportsOf } from './channel/hearMessage';

interface Handlers {
  /** What the page has to know first. */
  init: object;
  onReady: () => void;
  onTechSupports: (found: ChatPartner[]) => void;
  /** The learner wants to leave. */
  onLeaving: () => void;
  /** The instructor has ended the class. */
  onEnd: () => void;
}

/** The page is asked first, but one that is busy or broken must keep nobody. */
const ANSWER_WITHIN_MS = 2000;
/** Without its whiteboard, the class still has voices and a chat. */
const READY_WITHIN_MS = 5000;

/** The page that draws what the instructor draws. Before the learner leaves, it has the say. */
export function useWhiteboard({ init, onReady, onTechSupports, onLeaving, onEnd }: Handlers) {
  const page = useRef<WebPageHandle>(null);
  const isOpen = useRef(false);
  const waiting = useDelayedCall(onReady, READY_WITHIN_MS);
  const leaving = useDelayedCall(onLeaving, ANSWER_WITHIN_MS);
  const ending = useDelayedCall(onEnd, ANSWER_WITHIN_MS);

  const post = (message: object) => page.current?.postToPage(message);

  const messages: PageMessageTable = {
    tovrin_live_init_complete() {
      waiting.cancel();
      onReady();
    },
    tovrin_get_techSupports: (message) => onTechSupports(techSupportsOf(message)),
    tovrin_logout() {
      ending.cancel();
      onEnd();
    },
    tovrin_logout_attendee() {
      leaving.cancel();
      onLeaving();
    },
  };

  return {
    post,
    askToLeave() {
      if (!isOpen.current) return onLeaving();
      post({ type: 'tovrin_logout_attendee' });
      leaving.schedule();
    },
    /** The class has ended, and the page may have something to finish. */
    expectEnd: ending.schedule,
    pageProps: {
      ref: page,
      messages,
      onLoad() {
        isOpen.current = true;
        post({ type: 'tovrin_live_init', ...init });
        waiting.schedule();
      },
      onLoadFailure() {
        isOpen.current = false;
        waiting.cancel();
        onReady();
      },
    },
  };
}
