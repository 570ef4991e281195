import type { AlertContent } from '@/platform/alert/alertContent';

type Receiver = (alert: AlertContent) => void;

let receiver: Receiver | undefined;
const early: AlertContent[] = [];

export function queueAlert(alert: AlertContent) {
  if (receiver) receiver(alert);
  else early.push(alert);
}

/** Hands over every alert from now on, beginning with those raised before anything was on screen. */
export function receiveAlerts(receive: Receiver) {
  receiver = receive;
  early.splice(0).forEach(receive);
  return () => {
    if (receiver === receive) receiver = undefined;
  };
}
