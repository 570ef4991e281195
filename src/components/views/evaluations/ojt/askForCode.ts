import { showNotice } from '@/components/notice/showNotice';
import { whatWentWrong } from '@/models/module/moduleAlerts';

import { OjtApi } from './OjtApi';
import { OjtVerificationCodeStatus, type OjtVerificationCodeType } from './ojtCodes';
import { OjtHelper } from './OjtHelper';
import type { OjtListEntry } from './OjtListEntry';

/** Says why the service sent or took no code. */
export const showCodeProblem = (result?: unknown) =>
  showNotice({
    text: OjtHelper.getOtpValidationErrorMessage(result) ?? whatWentWrong(),
    color: 'ALERT',
  });

/** Has a code sent to the trainee. Whether one went out; if not, the user has been told why. */
export async function askForCode(
  { id, evaluateeId }: OjtListEntry,
  type: OjtVerificationCodeType,
  body?: { code: number },
) {
  const { ERROR, OTHER_TYPE_ALIVE } = OjtVerificationCodeStatus;
  try {
    const { result } = await OjtApi.verificationCodes(id, type, 'GENERATE', evaluateeId, body);
    if (result !== ERROR && result !== OTHER_TYPE_ALIVE) return true;
    showCodeProblem(result);
  } catch {
    showCodeProblem();
  }
  return false;
}
