import { failureOf, failureText } from '@/components/lists/loadFailure';
import { showNotice } from '@/components/notice/showNotice';

/** Says why something that the user has asked for didn't happen. */
export async function showFailure(error: unknown) {
  const failure = await failureOf(error);
  showNotice({ text: failureText(failure), color: 'ALERT' });
}
