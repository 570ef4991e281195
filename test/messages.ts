import { type AlertOptions, type Notice, provideServices } from '@/core/services';

/** The live lists of what the user is told from now on. An alert's buttons are pressed by calling them. */
export function watchMessages() {
  const alerts: AlertOptions[] = [];
  const notices: Notice[] = [];
  provideServices({
    showAlert: (alert) => void alerts.push(alert),
    showNotice(notice) {
      notices.push(notice);
      return () => {};
    },
  });
  return { alerts, notices };
}
