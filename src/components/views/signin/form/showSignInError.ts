import { AppAlert } from '@/components/dialogs/AppAlert';
import { texts } from '@/language/texts';

/** An alert on every platform, for what must be read even though the screen changes beneath it. */
export const showSignInError = (message: string) =>
  AppAlert.show({ title: texts().common.alert.error, message });
