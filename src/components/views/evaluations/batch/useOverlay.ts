import { useState } from 'react';

/** What keeps the screen from being touched. Its text stays while it fades. */
export function useOverlay() {
  const [text, setText] = useState('');
  const [isVisible, setIsVisible] = useState(false);
  return {
    text,
    isVisible,
    show(next: string) {
      setText(next);
      setIsVisible(true);
    },
    hide: () => setIsVisible(false),
  };
}

export type Overlay = ReturnType<typeof useOverlay>;
