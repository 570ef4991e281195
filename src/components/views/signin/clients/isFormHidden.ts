import { LoginViewStates, type LoginDetails, type LoginViewState } from '@/core/state/loginDetails';

const OTHER_VIEWS: LoginViewState[] = [
  LoginViewStates.FORGOT_PASSWORD,
  LoginViewStates.RESET_PASSWORD,
  LoginViewStates.GUEST_LOGIN,
];

/** Then a form shows no field and no button; its logo or footer stays. */
export const isFormHidden = ({ isAutoLogin, loginViewState }: LoginDetails) =>
  isAutoLogin || OTHER_VIEWS.includes(loginViewState);
