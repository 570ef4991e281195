import { useNavigation } from '@react-navigation/native';
import { useRef, useState, type ComponentType } from 'react';
import { View } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';
import { useTypedCredentials } from '@/components/views/signin/form/useTypedCredentials';
import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';
import { LoginViewStates } from '@/core/state/loginDetails';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { clientSignInForms } from './manifest';

const STATES = {
  Idle: { loginViewState: LoginViewStates.NORMAL, isAutoLogin: false },
  'By hand': { loginViewState: LoginViewStates.SIGNING_IN, isAutoLogin: false },
  'By itself': { loginViewState: LoginViewStates.SIGNING_IN, isAutoLogin: true },
};
type State = keyof typeof STATES;

/** Each form once, with the environment names that share it. */
function allForms() {
  const names = new Map<ComponentType<ClientLoginFormProps>, string[]>();
  for (const [name, load] of Object.entries(clientSignInForms.signInForms ?? {}))
    if (load) names.set(load(), [...(names.get(load()) ?? []), name]);
  return [...names];
}

/** The clients' sign-in forms, with no screen behind them: none signs anybody in. */
export function ClientFormsGallery() {
  const [state, setState] = useState<State>('Idle');
  const typed = useTypedCredentials();
  const form: ClientLoginFormProps = {
    ...typed,
    loginDetails: { ...typed.loginDetails, ...STATES[state] },
    navigation: useNavigation<Navigator>(),
    isReviewVersion: false,
    isNewLoginPage: false,
    msalEnabled: false,
    otpWebViewRef: useRef(null),
    callBackRef: useRef({}),
    changeOTPUrl: () => Promise.resolve(),
    updateState: emptyFn,
    preAuthenticationProcess: emptyFn,
    onRegisterClick: emptyFn,
    onGoogleAuth: emptyFn,
    signInWithMsal: emptyFn,
  };

  return (
    <>
      <Specimen title="Signing in" layout="row">
        {(Object.keys(STATES) as State[]).map((name) => (
          <AppButton
            key={name}
            buttonNeutral
            title={name}
            type={name === state ? ButtonTypes.DEFAULT : ButtonTypes.INFO}
            onPress={() => setState(name)}
          />
        ))}
      </Specimen>
      {allForms().map(([Form, names]) => (
        <Specimen key={names[0]} title={names.join(', ')}>
          <View style={styles.card}>
            <Form {...form} />
          </View>
        </Specimen>
      ))}
    </>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  card: {
    maxWidth: 440,
    minHeight: 104,
    justifyContent: 'center',
    padding: 20,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Theme.BORDER2,
    backgroundColor: Theme.WHITE,
  },
});
