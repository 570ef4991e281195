import type { AlertOptions } from '@/core/services';
import { texts } from '@/language/texts';
import type { AlertButton } from '@/platform/alert/alertContent';

import { queueAlert } from './alertQueue';

function askedButtons(options: AlertOptions): AlertButton[] {
  const buttons: Partial<AlertButton>[] = [
    { text: options.positiveText, onPress: options.onPositive, style: 'default' },
    { text: options.negativeText, onPress: options.onNegative, style: 'cancel' },
    { text: options.neutralText, onPress: options.onNeutral },
  ];
  return buttons.filter((button): button is AlertButton => Boolean(button.text?.trim()));
}

/** True when the caller has configured no button at all. */
const isConfigurationAvailable = (options: AlertOptions) => askedButtons(options).length === 0;

/** Positive, negative, neutral. Never empty: an alert without a button could not be left. */
function getAlertConfiguration(options: AlertOptions): AlertButton[] {
  return isConfigurationAvailable(options)
    ? [{ text: texts().common.okayText, style: 'cancel' }]
    : askedButtons(options);
}

/** Shows an alert once those before it are answered. */
function show(options: AlertOptions) {
  const { title, message, isCancelable = false, onDismiss, isLast } = options;
  queueAlert({ title, message, buttons: getAlertConfiguration(options), isCancelable, onDismiss, isLast });
}

export const AppAlert = { show, getAlertConfiguration, isConfigurationAvailable };
