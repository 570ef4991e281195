import { AppAlert } from '@/components/dialogs/AppAlert';
import { texts } from '@/language/texts';

interface Options {
  message?: string;
  /** "No" was pressed, or the alert dismissed. */
  onStay?: () => void;
}

/** Asks whether the learner really wants to close the activity. */
export function confirmLeaving(onLeave: () => void, { message, onStay }: Options = {}) {
  const { common, module } = texts();
  AppAlert.show({
    title: common.alert.closeConfirmationText,
    message: message ?? module.alert.closeActivityConfirmationText,
    positiveText: common.noText,
    onPositive: onStay,
    negativeText: common.yesText,
    onNegative: onLeave,
    isCancelable: true,
    onDismiss: onStay,
  });
}
