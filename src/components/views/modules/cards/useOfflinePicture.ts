import { useEffect, useState } from 'react';

import { AppConfig } from '@/core/AppConfig';

import type { CardPictureSource } from './cardPicture';

/** Without a network, the picture's downloaded copy. Kept by address, because a reused row brings another. */
export function useOfflinePicture({ address, poster }: CardPictureSource): CardPictureSource {
  const [copy, setCopy] = useState<{ of: string; address: string }>();

  useEffect(() => {
    if (!address) return;
    let isWanted = true;
    void AppConfig.getOfflineUrl(address).then((found) => {
      if (isWanted && found !== address) setCopy({ of: address, address: found });
    });
    return () => {
      isWanted = false;
    };
  }, [address]);

  return { address: copy && copy.of === address ? copy.address : address, poster };
}
