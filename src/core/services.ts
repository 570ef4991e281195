import type { ThemeKey } from '@/theme/CurrentTheme';

export interface Notice {
  text: string;
  /** The background: ALERT for a failure, SUCCESS for a success, NEUTRALCOLOR (the default) for progress. */
  color?: ThemeKey;
  /** Six seconds unless told otherwise. */
  duration?: 'short' | 'untilDismissed';
  action?: { text: string; onPress?: () => void };
}

export interface AlertOptions {
  title?: string;
  message?: string;
  positiveText?: string;
  onPositive?: () => void;
  negativeText?: string;
  onNegative?: () => void;
  neutralText?: string;
  onNeutral?: () => void;
  isCancelable?: boolean;
  onDismiss?: () => void;
}

/** What a lower floor asks of an upper one. Until the upper one has filled its slot, a call does nothing. */
export interface Services {
  /** Returns the function that takes this notice away. */
  showNotice(notice: Notice): () => void;
  showAlert(options: AlertOptions): void;
}

export const services: Services = {
  showNotice: () => () => {},
  showAlert: () => {},
};

export function provideServices(filled: Partial<Services>) {
  Object.assign(services, filled);
}
