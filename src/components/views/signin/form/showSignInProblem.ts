import { AppAlert } from '@/components/dialogs/AppAlert';
import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

/** How the sign-in screens say what went wrong: an alert on iOS, a notice elsewhere. */
export function showSignInProblem(text: string, duration?: 'short') {
  if (PlatformUtils.isiOS()) AppAlert.show({ title: texts().common.alert.error, message: text });
  else showNotice({ text, color: 'ALERT', duration });
}
