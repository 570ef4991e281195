import { AppConfig } from '@/core/AppConfig';
import { requestText } from '@/core/http/requestJson';

/** Deletes a notification on the server, by its id or key. It is gone when the answer isn't empty. */
export const dismissNotification = (key: number | string) =>
  requestText(AppConfig.getApiUrl(`api/user/deleteNotification/${encodeURIComponent(key)}`), {
    method: 'POST',
    isChange: false,
  });
