export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel';
}

export interface AlertContent {
  title?: string;
  message?: string;
  buttons: AlertButton[];
  isCancelable: boolean;
  isLast?: boolean;
  onDismiss?: () => void;
}

/** Shows the device's own alert, and calls `onClosed` however it ends. */
export type ShowNativeAlert = (alert: AlertContent, onClosed: () => void) => void;
