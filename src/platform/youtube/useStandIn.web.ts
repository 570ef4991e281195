import { useEffect, useState } from 'react';

/** The library asks YouTube for its script unless a player is defined already: the stand-in's comes first. */
export function useStandIn(standInUrl: string | undefined): boolean {
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    if (!standInUrl) return;
    const script = Object.assign(document.createElement('script'), { src: `${standInUrl}iframe_api` });
    script.onload = () => setIsLoaded(true);
    document.head.append(script);
    return () => script.remove();
  }, [standInUrl]);

  return isLoaded || !standInUrl;
}
