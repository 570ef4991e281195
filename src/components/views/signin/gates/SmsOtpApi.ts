import { showNotice } from '@/components/notice/showNotice';
import { asPathPart } from '@/components/views/signin/codes/asPathPart';
import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson, requestText } from '@/core/http/requestJson';
import { texts } from '@/language/texts';

/** The service has answered, and said no. Its message is for the user, and may be empty. */
export class SmsRefused extends Error {}

async function ask(method: 'GET' | 'POST', path: string) {
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.NOTIFICATION, `sms/${path}`);
  const answer = await requestJson<{ type?: string; message?: string } | undefined>(url, { method });
  if (answer?.type !== 'success') throw new SmsRefused(answer?.message ?? '');
}

/** A signed-in user proves a mobile number. */
export const SmsOtpApi = {
  sendOTP: async (mobileNumber: string) => ask('POST', `${asPathPart(mobileNumber)}/otp-for-two-factor-auth`),

  verifyOTP: async (code: string) => ask('GET', `otp-for-two-factor-auth/${asPathPart(code)}/verify`),

  /** Tells the user of a failure, and then rejects. */
  async updateMobileNumberToProfile(userId: number, mobileNumber: string) {
    const user = AppConfig.getAppUser();
    const body = {
      userId,
      firstName: user?.firstName,
      lastName: user?.lastName,
      email: user?.email,
      mobileNumber,
    };
    try {
      await requestText(AppConfig.getApiUrl('api/user/saveBasicUserDetails'), { method: 'POST', body });
    } catch (error) {
      const message = error instanceof RequestError && error.answer.message;
      showNotice({ text: message || texts().profile.alert.failedUpdatingProfile, color: 'ALERT' });
      throw error;
    }
    if (user) user.mobileNumber = mobileNumber;
  },
};
