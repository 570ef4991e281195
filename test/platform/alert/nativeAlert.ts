// Tests get the alert that the app draws itself: render <AlertHost /> and press its buttons by their text.
export { showNativeAlert } from '../../../src/platform/alert/nativeAlert.web';
