import { AppAlert } from '@/components/dialogs/AppAlert';
import { getUserByEmail } from '@/components/views/signin/engine/calmoriaLookUps';
import { RequestError } from '@/core/http/RequestError';
import { texts } from '@/language/texts';
import { googleSignIn } from '@/platform/signIn/googleSignIn';

const FAILURE_TITLE = 'Something went wrong';

/**
 * Lets the user choose a Google account, and hands on the name that the server has for its address. Never rejects, and
 * does nothing more once the signal is aborted: the user has gone another way.
 */
export async function onGoogleSignIn(onGoogleAuth: (userName: string) => void, signal?: AbortSignal) {
  try {
    const isAvailable = await googleSignIn.isAvailable();
    if (!isAvailable) return AppAlert.show({ title: 'play services not available or outdated' });

    const account = await googleSignIn.signIn();
    if (account === 'cancelled' || account === 'inProgress' || signal?.aborted) return;

    const user = await getUserByEmail(account.email);
    if (signal?.aborted) return;
    if (user?.userName) onGoogleAuth(user.userName);
    else sayFailure();
  } catch (error) {
    if (!signal?.aborted) sayFailure(error instanceof RequestError ? error.answer.message : undefined);
  }
}

function sayFailure(serverMessage?: string) {
  const message = serverMessage || texts().common.alert.somethingWentWrong;
  // In English the general message is the title again.
  AppAlert.show({ title: FAILURE_TITLE, message: message === FAILURE_TITLE ? undefined : message });
}
