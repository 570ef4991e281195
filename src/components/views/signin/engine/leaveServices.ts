import { emptyFn } from '@/core/base/emptyFn';
import { services } from '@/core/services';
import { LocalStorage } from '@/core/storage/LocalStorage';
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
  forgetOpeningNotification().catch(emptyFn);
  clearCookies();
}

/** Home would follow the one that opened the app, or show what is kept of it, to whoever signs in next. */
async function forgetOpeningNotification() {
  const { keyLastInitialNotificationId, keyLastInitialNotificationData } = LocalStorage.keys;
  await LocalStorage.deleteItem(keyLastInitialNotificationData);
  const notification = await push.getOpeningNotification();
  if (notification) await LocalStorage.setItem(keyLastInitialNotificationId, notification.id);
}
