import { useEffect, useState } from 'react';

import { AppConfig } from '@/core/AppConfig';

/** The version of the running code, once it is known. */
export function useBundleVersion() {
  const [version, setVersion] = useState<string>();
  useEffect(() => {
    AppConfig.fetchBundleVersion().then(setVersion);
  }, []);
  return version;
}
