import { unlessDone } from '@/core/http/unlessDone';

import { OjtApi } from './OjtApi';
import { OjtStatus, OjtVerificationCodeStatus, type OjtVerificationCodeType } from './ojtCodes';
import { type OjtListEntry, trainingKey } from './OjtListEntry';

/** The service's word on a code, or on none where the organisation does without. A session ends only once. */
export async function verifyCode(ojt: OjtListEntry, type: OjtVerificationCodeType, body: { code?: number }) {
  const request = OjtApi.verificationCodes(ojt.id, type, 'VERIFY', ojt.evaluateeId, body);
  const answer = await unlessDone(request, async (signal) => type === 'CONCLUDE' && hasEnded(ojt, signal));
  return answer ? answer.result : OjtVerificationCodeStatus.VERIFIED;
}

async function hasEnded(ojt: OjtListEntry, signal: AbortSignal) {
  const query = {
    type: 'CONDUCT',
    offset: 0,
    fetchCount: 10,
    searchText: ojt.name ?? '',
    status: '',
  } as const;
  const { data } = await OjtApi.ojtList(query, signal);
  const training = data?.find((entry) => trainingKey(entry) === trainingKey(ojt));
  return (
    !!training?.status &&
    training.status !== OjtStatus.NOT_STARTED &&
    training.status !== OjtStatus.IN_PROGRESS
  );
}
