import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/**
 * How the sign-in screens say what went wrong: an alert on iOS, a notice elsewhere.
 * Returns what takes the notice away.
 */
export function showSignInProblem(text: string, duration?: 'short') {
  if (!PlatformUtils.isiOS()) return showNotice({ text, color: 'ALERT', duration });
  AppAlert.show({ title: texts().common.alert.error, message: text });
}
