import { Alert } from 'react-native';

import type { ShowNativeAlert } from './alertContent';

export const showNativeAlert: ShowNativeAlert | undefined = (alert, onClosed) => {
  const closingWith = (handler?: () => void) => () => {
    onClosed();
    handler?.();
  };
  Alert.alert(
    alert.title ?? '',
    alert.message,
    alert.buttons.map((button) => ({ ...button, onPress: closingWith(button.onPress) })),
    { cancelable: alert.isCancelable, onDismiss: closingWith(alert.onDismiss) },
  );
};
