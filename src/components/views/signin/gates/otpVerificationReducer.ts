interface OtpVerificationState {
  /** The code step shows in place of the number step. */
  isOTPSent: boolean;
  /** Digits only, with the country code. */
  mobileNumber: string;
  isSendingOTP: boolean;
  OTP: string;
  /** Why the last send or verification failed. */
  OTPError?: { message: string };
  isVerifyingOTP: boolean;
  canEnableResendOTP: boolean;
}

export const OtpVerificationActions = {
  SET_MOBILE_NUMBER: 'setMobileNumber',
  SET_SENDING_OTP: 'setSendingOtp',
  SET_OTP_SENT: 'setOtpSent',
  SEND_OTP_ERROR: 'sendOtpError',
  UPDATE_OTP: 'updateOtp',
  SET_VERIFYING_OTP: 'setVerifyingOtp',
  VERIFY_OTP_ERROR: 'verifyOtpError',
  TOGGLE_RESEND_OTP: 'toggleResendOtp',
  NAVIGATE_TO_CHANGE_MOBILE: 'navigateToChangeMobile',
} as const;

type Action =
  | { type: 'setSendingOtp' | 'setOtpSent' | 'setVerifyingOtp' | 'navigateToChangeMobile' }
  | { type: 'setMobileNumber' | 'updateOtp' | 'sendOtpError' | 'verifyOtpError'; payload: string }
  | { type: 'toggleResendOtp'; payload: boolean };

export const numberStepWith = (mobileNumber: string): OtpVerificationState => ({
  isOTPSent: false,
  mobileNumber,
  isSendingOTP: false,
  OTP: '',
  isVerifyingOTP: false,
  canEnableResendOTP: false,
});

export function otpVerificationReducer(state: OtpVerificationState, action: Action): OtpVerificationState {
  switch (action.type) {
    case OtpVerificationActions.SET_MOBILE_NUMBER:
      return numberStepWith(action.payload);
    case OtpVerificationActions.SET_SENDING_OTP:
      return { ...state, isSendingOTP: true, OTPError: undefined };
    case OtpVerificationActions.SET_OTP_SENT:
      return { ...numberStepWith(state.mobileNumber), isOTPSent: true };
    case OtpVerificationActions.SEND_OTP_ERROR:
      return { ...state, isSendingOTP: false, OTPError: { message: action.payload } };
    case OtpVerificationActions.UPDATE_OTP:
      return { ...state, OTP: action.payload };
    case OtpVerificationActions.SET_VERIFYING_OTP:
      return { ...state, isVerifyingOTP: true, OTPError: undefined };
    case OtpVerificationActions.VERIFY_OTP_ERROR:
      // The user may have gone back to the number meanwhile.
      if (!state.isVerifyingOTP) return state;
      return { ...state, isVerifyingOTP: false, OTP: '', OTPError: { message: action.payload } };
    case OtpVerificationActions.TOGGLE_RESEND_OTP:
      return {
        ...state,
        canEnableResendOTP: action.payload,
        OTPError: action.payload ? undefined : state.OTPError,
      };
    case OtpVerificationActions.NAVIGATE_TO_CHANGE_MOBILE:
      return numberStepWith(state.mobileNumber);
  }
}
