import { Alert, Platform } from 'react-native';

import type { ShowNativeAlert } from './alertContent';

export const showNativeAlert: ShowNativeAlert | undefined = (alert, onClosed) => {
  const closingWith = (handler?: () => void) => () => {
    onClosed();
    handler?.();
  };
  const buttons = alert.buttons.map((button) => ({ ...button, onPress: closingWith(button.onPress) }));
  Alert.alert(
    alert.title ?? '',
    alert.message,
    // Android ignores a button's style: it takes the last as the positive one, and the one before as negative.
    Platform.OS === 'android' ? buttons.reverse() : buttons,
    { cancelable: alert.isCancelable, onDismiss: closingWith(alert.onDismiss) },
  );
};
