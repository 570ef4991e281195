import { services } from '@/core/services';
import { fillSlots } from '@/navigation/slots';
import type { PushMessage } from '@/platform/push/PushService';

import { features } from './features';

/** Shows a push message that comes while the app is in the background. Once this resolves, iOS may halt the app. */
export async function BackgroundMessageHandler(message: PushMessage) {
  // The message may have started the app, and then no screen has filled the slots.
  fillSlots(features);
  await services.dataMessageWithImages(message);
}
