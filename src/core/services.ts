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

/** Who followed which nudge, and from where. */
export interface AdoptionRecord {
  nudgeId?: string;
  identifier?: string | null;
  viewSource?: string | null;
  region?: string;
  redirectUrl?: string;
  userId?: number;
  dbPointer?: string;
}

/** What a lower floor asks of an upper one. Until the upper one has filled its slot, a call does nothing. */
export interface Services {
  /** Returns the function that takes this notice away. */
  showNotice(notice: Notice): () => void;
  showAlert(options: AlertOptions): void;
  /** Takes a notification out of the device's tray. The id comes from `getUniqueNotificationId`. */
  cancelLocalNotification(id: string): void;
  startChat(): void;
  logAdoptionLogger(record: AdoptionRecord, action: 'click' | 'login'): void;
  /** Copies a post's share address to the clipboard. Unfilled, it rejects: nothing was copied. */
  getBuzzShareUrl(buzzPostId: number | string): Promise<true>;
}

export const services: Services = {
  showNotice: () => () => {},
  showAlert: () => {},
  cancelLocalNotification: () => {},
  startChat: () => {},
  logAdoptionLogger: () => {},
  getBuzzShareUrl: () => Promise.reject(new Error('This build has no social feed.')),
};

export function provideServices(filled: Partial<Services>) {
  Object.assign(services, filled);
}
