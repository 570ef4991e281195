import { unlessDone } from '@/core/http/unlessDone';

import { OjtApi } from './OjtApi';
import { OjtStatus, OjtVerificationCodeStatus, type OjtVerificationCodeType } from './ojtCodes';
import { type OjtListEntry, trainingKey } from './OjtListEntry';

const { NOT_STARTED, IN_PROGRESS } = OjtStatus;

/** The service's word on a code, or on none where the organisation does without. It takes each code only once. */
export async function verifyCode(ojt: OjtListEntry, type: OjtVerificationCodeType, body: { code?: number }) {
  const request = OjtApi.verificationCodes(ojt.id, type, 'VERIFY', ojt.evaluateeId, body);
  const answer = await unlessDone(request, async (signal) => {
    const status = await statusNow(ojt, signal);
    // A session that goes on has been running before, and tells nothing of this code.
    if (type === 'START') return status === IN_PROGRESS && ojt.status === NOT_STARTED;
    return !!status && status !== NOT_STARTED && status !== IN_PROGRESS;
  });
  return answer ? answer.result : OjtVerificationCodeStatus.VERIFIED;
}

async function statusNow(ojt: OjtListEntry, signal: AbortSignal) {
  const query = {
    type: 'CONDUCT',
    offset: 0,
    fetchCount: 10,
    searchText: ojt.name ?? '',
    status: '',
  } as const;
  const { data } = await OjtApi.ojtList(query, signal);
  return data?.find((entry) => trainingKey(entry) === trainingKey(ojt))?.status;
}
