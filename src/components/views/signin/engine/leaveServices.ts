import { emptyFn } from '@/core/base/emptyFn';
import { services } from '@/core/services';
import { push } from '@/platform/push/push';
import { clearCookies } from '@/platform/webpage/clearCookies';

/**
 * Ends what goes on without a screen, and empties the tray: the next person on this phone is to hear nothing of it,
 * nor to find the last one signed in to the sites of the organisation.
 */
export function leaveServices() {
  services.logOutOfChat();
  services.logOutOfSupportChats();
  push.cancel(() => true).catch(emptyFn);
  clearCookies();
}
