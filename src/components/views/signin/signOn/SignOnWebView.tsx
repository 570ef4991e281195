import { useState } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import { authenticateUser } from '@/components/views/signin/engine/authenticateUser';
import type { PageMessageTable } from '@/components/webpage/pageMessages';
import type { Navigator } from '@/core/navigateTo';
import { updateState } from '@/core/state/sessionActions';
import { useAppDispatch, useAppSelector } from '@/core/state/storeHooks';
import type { SignInRequest } from '@/core/user/SignInRequest';
import { exitApp } from '@/platform/app/exitApp';

import { SignInWebMessages, textOf } from './SignInWebMessages';
import { signOnFields } from './signOnFields';
import { SignOnSheet } from './SignOnSheet';

interface Props {
  /** The view is open for as long as this isn't empty. */
  ssoUrl: string;
  /** Its pages may sign somebody in too. */
  organizationUrl?: string;
  /** The parent clears `ssoUrl`. */
  onClose: () => void;
  navigation: Navigator;
  isReviewVersion: boolean;
}

/** The page of one of the organisation's providers. The screen beneath tells how a sign-in from it has ended. */
export function SignOnWebView({ ssoUrl, organizationUrl, onClose, navigation, isReviewVersion }: Props) {
  const dispatch = useAppDispatch();
  const linkTarget = useAppSelector(({ loginDetails }) => loginDetails.linkTarget);
  // The page stays while the sheet slides away.
  const [page, setPage] = useState(ssoUrl);
  if (ssoUrl && ssoUrl !== page) setPage(ssoUrl);

  function closeAndSignIn(fields: SignInRequest) {
    onClose();
    const request = { ...linkTarget, ...signOnFields(), isReviewVersion, ...fields };
    void dispatch(authenticateUser(request, navigation));
  }

  const messages: PageMessageTable = {
    [SignInWebMessages.TOVRIN_AUTH_TOKEN]({ authToken }) {
      dispatch(updateState({ isAutoLogin: true }));
      closeAndSignIn({ stringParameter: textOf(authToken) });
    },
    [SignInWebMessages.TOVRIN_REGISTER_CLOSE]({ error }) {
      if (textOf(error)) showNotice({ text: textOf(error), color: 'ALERT' });
      onClose();
    },
    [SignInWebMessages.TOVRIN_EXIT]: () => exitApp(),
    [SignInWebMessages.TOVRIN_LOGIN]: ({ username, password }) =>
      closeAndSignIn({ username: textOf(username), password: textOf(password) }),
    [SignInWebMessages.TOVRIN_OAUTHCODE]: ({ token }) => closeAndSignIn({ oAuthToken: textOf(token) }),
  };

  return (
    <SignOnSheet
      isOpen={!!ssoUrl}
      url={page}
      organizationUrl={organizationUrl}
      messages={messages}
      onClose={onClose}
      onRetry={onClose}
    />
  );
}
