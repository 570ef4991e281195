import { openLink } from '@/platform/links/openLink';

import type { SupportDesk } from './SupportDesk';

/** Neither service has a library for the browser. In the workbench a page of the sandbox takes its place. */
export function supportPage(): SupportDesk<{ sandboxUrl?: string }> {
  let address: URL | undefined;
  return {
    async start({ sandboxUrl }, { identity, firstName, lastName }) {
      if (!sandboxUrl) return;
      address = new URL('/pages/support-chat/', sandboxUrl);
      address.searchParams.set('identity', identity);
      address.searchParams.set('name', `${firstName} ${lastName}`);
    },
    open(tags = []) {
      if (!address) return;
      const page = new URL(address);
      tags.forEach((tag) => page.searchParams.append('tag', tag));
      void openLink(page.href);
    },
    forgetUser() {
      address = undefined;
    },
  };
}
