import { useEffect } from 'react';

import { showNotice } from '@/components/notice/showNotice';
import type { LoginScreen } from '@/components/views/signin/entry/useLoginScreen';
import type { PageMessageTable } from '@/components/webpage/pageMessages';
import { AppConfig } from '@/core/AppConfig';
import { LoginViewStates } from '@/core/state/loginDetails';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { exitApp } from '@/platform/app/exitApp';

import { SignInWebMessages, textOf } from './SignInWebMessages';
import { signOnFields } from './signOnFields';
import { SignOnSheet } from './SignOnSheet';

const ERROR_DELAY_MS = 500;
const REDIRECT_DELAY_MS = 1000;

/** The sign-in screen's own web sign-in. */
export function WebSignInModal({ screen, onRetry }: { screen: LoginScreen; onRetry: () => void }) {
  const { isOpen, url, close } = screen.webSignIn;

  // A page that has sent a password stays open, and iOS shows no second sheet beside it.
  const isConsentDue = screen.credentials.loginDetails.loginViewState === LoginViewStates.COOKIE_CONSENT;
  useEffect(() => {
    if (isConsentDue) close();
  }, [close, isConsentDue]);

  return (
    <SignOnSheet
      isOpen={isOpen}
      url={url}
      forwardWindowMessages={!AppConfig.isDekozuv() && !AppConfig.isTegisit()}
      loadingText={texts().common.fetchingView.loadingInProgress}
      messages={responsesOf(screen)}
      onClose={close}
      onRetry={(reload) => {
        reload();
        onRetry();
      }}
    />
  );
}

function responsesOf(screen: LoginScreen): PageMessageTable {
  const { credentials, later } = screen;
  const { close, callBackRef } = screen.webSignIn;

  return {
    [SignInWebMessages.TOVRIN_AUTH_TOKEN]({ authToken, moduleId }) {
      close();
      const id = typeof moduleId === 'number' ? moduleId : textOf(moduleId);
      const target = id ? { moduleId: id, moduleType: ModuleTypes.SELFPACED } : screen.linkTarget();
      void screen.doSSO(textOf(authToken), { ...target, isTovrinToken: true });
    },
    [SignInWebMessages.TOVRIN_REGISTER_CLOSE]({ error }) {
      close();
      if (textOf(error)) later(() => showNotice({ text: textOf(error), color: 'ALERT' }), ERROR_DELAY_MS);
    },
    [SignInWebMessages.TOVRIN_EXIT]: () => exitApp(),
    [SignInWebMessages.TOVRIN_LOGIN](message) {
      const [username, password] = [textOf(message.username), textOf(message.password)];
      credentials.onUserNameChange(username);
      credentials.onPasswordChange(password);
      // The screen holds them only from its next drawing on.
      if (username && password) void screen.preAuthenticationProcess({ username, password });
    },
    [SignInWebMessages.TOVRIN_OAUTHCODE]({ token }) {
      close();
      void screen.signIn({ ...signOnFields(), oAuthToken: textOf(token) });
    },
    [SignInWebMessages.OTP]() {
      if (!AppConfig.isBimevimIndo()) return;
      later(() => {
        close();
        callBackRef.current.redirect?.();
      }, REDIRECT_DELAY_MS);
    },
  };
}
