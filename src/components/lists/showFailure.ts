import { showNotice } from '@/components/notice/showNotice';
import { texts } from '@/language/texts';

import { failureOf, failureText } from './loadFailure';

/** Says why something that the user has asked for didn't happen, and may offer to try it again. */
export async function showFailure(error: unknown, onRetry?: () => void) {
  const failure = await failureOf(error);
  showNotice({
    text: failureText(failure),
    color: 'ALERT',
    action: onRetry && { text: texts().common.tryAgainText, onPress: onRetry },
  });
}
