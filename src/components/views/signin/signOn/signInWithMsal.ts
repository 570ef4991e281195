import { AppAlert } from '@/components/dialogs/AppAlert';
import { RemoteLogger } from '@/components/logging/RemoteLogger';
import { getAuthenticatedUrlForUser, getUserByEmail } from '@/components/views/signin/engine/calmoriaLookUps';
import { AppConfig } from '@/core/AppConfig';
import { claimsOf } from '@/platform/signIn/claimsOf';
import { signInWithMicrosoft, type MicrosoftAnswer } from '@/platform/signIn/microsoftSignIn';

const EMAIL_ADDRESS = /^[\w.-]+@([a-z\d-]+\.)+[a-z\d]{2,}$/i;

const isMicrosoftEdition = () =>
  AppConfig.isBimevimSingapore() ||
  AppConfig.isBimevimSingaporeIntune() ||
  AppConfig.isBimevimBrunei() ||
  AppConfig.isBimevimBruneiUat() ||
  AppConfig.isBimevimBruneiIntune();

/** Lets the user sign in at Microsoft, and hands on the server's sign-in link for that account. Never rejects. */
export async function signInWithMsal(followLink: (mobileUrl: string) => Promise<void>) {
  if (!isMicrosoftEdition()) return;
  try {
    const answer = await signInWithMicrosoft(AppConfig.getMicrosoftSettings(), ['User.Read']);
    record('MSAL RESPONSE', answer && { account: answer.account });
    if (!answer) return sayNoResponse('MSAL RESPONSE');

    const user = await getUserByEmail(getUserEmailId(answer));
    record('GET USER BY EMAIL RESPONSE', user);
    if (!user?.userName) return sayNoResponse('GET USER DETAILS');

    const link = await getAuthenticatedUrlForUser(user.userName);
    await followLink(link?.mobileUrl ?? '');
  } catch (error) {
    record('MSAL SIGNIN ERROR', error instanceof Error ? { message: error.message } : error);
  }
}

function getUserEmailId({ account, accessToken }: MicrosoftAnswer) {
  if (EMAIL_ADDRESS.test(account.username)) return account.username;
  const { email, unique_name: uniqueName } = claimsOf(accessToken);
  return email ?? uniqueName ?? '';
}

const record = (logSender: string, value: unknown) =>
  void RemoteLogger.logInfo({ logSender, logText: JSON.stringify(value ?? null) });

const sayNoResponse = (title: string) => AppAlert.show({ title, message: 'There is no response' });
