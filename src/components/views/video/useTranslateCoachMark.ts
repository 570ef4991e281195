import { useEffect, useState } from 'react';

import { LocalStorage } from '@/core/storage/LocalStorage';

const SHOWN_MS = 3000;

/** The hint at the language button, once on a device. The first video uses it up, also one that has no such button. */
export function useTranslateCoachMark(hasLanguages: boolean) {
  const [coachMark, setCoachMark] = useState<'unknown' | 'shown' | 'over'>(hasLanguages ? 'unknown' : 'over');

  useEffect(() => {
    void LocalStorage.getItem(LocalStorage.keys.keyVideoCM).then((stored) =>
      setCoachMark((now) => (now === 'unknown' && !stored ? 'shown' : 'over')),
    );
    const timer = setTimeout(() => {
      setCoachMark('over');
      void LocalStorage.setItem(LocalStorage.keys.keyVideoCM, '1');
    }, SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);

  return coachMark;
}
