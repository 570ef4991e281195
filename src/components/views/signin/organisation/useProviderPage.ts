import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { openOutside } from '@/components/views/signin/signOn/handleSSO';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { providerAddress } from './providerAddress';

const OPENING_DELAY_MS = 500;

/** Which provider's page is open; `ssoUrl` is empty while none is. */
export function useProviderPage(organizationUrl: string, clientIdentifier?: string) {
  const [ssoUrl, setSsoUrl] = useState('');
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(opening.current), []);

  function open(url: string) {
    const address = providerAddress(url, organizationUrl);
    Keyboard.dismiss();
    if (clientIdentifier === 'Wuzazan' && !PlatformUtils.isiOS()) return void openOutside(address);
    clearTimeout(opening.current);
    opening.current = setTimeout(() => setSsoUrl(address), OPENING_DELAY_MS);
  }

  return { ssoUrl, open, close: () => setSsoUrl('') };
}
