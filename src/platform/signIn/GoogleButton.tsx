import { GoogleSigninButton } from '@react-native-google-signin/google-signin';
import { StyleSheet } from 'react-native';

import type { GoogleButtonProps } from './GoogleService';

/** Google's own button, wide, light or dark as the app is. */
export function GoogleButton({ label, onPress, style }: GoogleButtonProps) {
  return (
    <GoogleSigninButton
      testID="google-sign-in"
      accessibilityLabel={label}
      size={GoogleSigninButton.Size.Wide}
      style={[styles.button, style]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { maxWidth: '100%' },
});
