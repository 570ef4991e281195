import type { ViewBehaviour } from '../../device/Screen';
import { isPickerLeaving } from '../leavingPicker';
import { constants, type NativeLibrary } from '../NativeLibrary';

const ANDROID_BUTTONS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

/** The system's alerts, and the window of a `Modal`. */
export const reactNativeDialogs: NativeLibrary = (phone) => {
  const { screen, platform } = phone;
  const modal: ViewBehaviour = {
    onProps(view, before) {
      if (view.props.visible === before?.visible) return;
      if (view.props.visible && isPickerLeaving(phone))
        phone.fault('iOS never shows a dialogue that opens before the picker has gone');
      else if (view.props.visible) screen.send(view, 'topShow');
      else if (platform === 'ios') screen.send(view, 'topDismiss');
    },
  };

  return {
    views: { RCTModalHostView: modal, ModalHostView: modal },
    modules: {
      DialogManagerAndroid: {
        ...constants({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...ANDROID_BUTTONS }),
        showAlert(
          alert: Record<string, string>,
          _fail: unknown,
          answer: (action: string, key: number) => void,
        ) {
          const buttons = Object.entries(ANDROID_BUTTONS)
            .map(([name, key]) => ({ text: alert[name] ?? '', press: () => answer('buttonClicked', key) }))
            .filter(({ text }) => text);
          screen.alerts.push({ texts: [alert.title ?? '', alert.message ?? ''], buttons });
        },
      },
      ActionSheetManager: {
        showActionSheetWithOptions({ options }: { options: string[] }, answer: (index: number) => void) {
          const buttons = options.map((text, index) => ({ text, press: () => answer(index) }));
          screen.alerts.push({ texts: [], buttons });
        },
      },
      AlertManager: {
        alertWithArgs(
          alert: { title?: string; message?: string; buttons: Record<string, string>[] },
          answer: (key: string) => void,
        ) {
          const buttons = alert.buttons
            .flatMap((button) => Object.entries(button))
            .map(([key, text]) => ({ text, press: () => answer(key) }));
          screen.alerts.push({ texts: [alert.title ?? '', alert.message ?? ''], buttons });
        },
      },
    },
  };
};
