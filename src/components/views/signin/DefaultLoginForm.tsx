import { useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppImage } from '@/components/images/AppImage';
import { showNotice } from '@/components/notice/showNotice';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AccessibilityIds } from '@/components/touch/automationIds';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LoginField } from './LoginField';

interface Props {
  isSigningIn: boolean;
  /** Why the last attempt failed. */
  failure?: string;
  onSubmit: (credentials: { username: string; password: string }) => void;
}

export function DefaultLoginForm({ isSigningIn, failure, onSubmit }: Props) {
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  const [showPassword, setShowPassword] = useState(false);
  const passwordField = useRef<TextInput>(null);
  const { loginView } = texts();
  const isComplete = !!username.trim() && !!password.trim();

  function submit() {
    if (isSigningIn) return;
    if (isComplete) onSubmit({ username: username.trim(), password });
    else if (password)
      showNotice({ text: loginView.alert.enterUsernameAndPassword, color: 'ALERT', duration: 'short' });
  }

  return (
    <View style={styles.form} testID="sign-in-form">
      <LoginField
        title={loginView.usernamePlaceholder}
        testID={AccessibilityIds.keys.login.username}
        value={username}
        onChangeText={setUsername}
        readOnly={isSigningIn}
        autoComplete="username"
        enterKeyHint="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <LoginField
        ref={passwordField}
        title={loginView.passwordPlaceholder}
        testID={AccessibilityIds.keys.login.password}
        value={password}
        onChangeText={setPassword}
        readOnly={isSigningIn}
        secureTextEntry={!showPassword}
        autoComplete="current-password"
        enterKeyHint="done"
        onSubmitEditing={submit}
      >
        <AppImage
          fontIcon
          source={AppImages.showSVG}
          size={22}
          tintColor={showPassword ? CurrentTheme.Theme.PRIMARYCOLOR : undefined}
          accessibilityLabel={showPassword ? loginView.hidePassword : loginView.showPassword}
          containerStyle={CommonStyles.topBarButtonContainer}
          borderLessRipple
          onPress={() => setShowPassword(!showPassword)}
        />
      </LoginField>
      {failure && (
        <AppText role="alert" style={styles.failure}>
          {failure}
        </AppText>
      )}
      <AppButton
        buttonNeutral
        title={isSigningIn ? loginView.loginButtonInProgress : loginView.loginButton}
        textType={TextType.BOLD}
        disabled={isSigningIn || !isComplete}
        containerStyle={styles.button}
        onPress={submit}
      />
    </View>
  );
}

const styles = AppStyleSheet.create({
  form: { gap: 16 },
  failure: { color: CurrentTheme.Theme.RED },
  button: { marginTop: 8 },
});
