import { AppConfig } from '@/core/AppConfig';
import { type JsonRequestOptions, RequestError, requestJson, requestText } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';

import type { OjtStatus, OjtVerificationCodeAction, OjtVerificationCodeType } from './ojtCodes';
import type { OjtCount, OjtListEntry, OjtRole } from './OjtListEntry';

type Id = number | string;

const OjtApiPaths = {
  OJT_COUNT: '/count',
  VERIFICATION_CODES: '/verificationcodes',
  RESET_PROGRESS: '/reset-progress',
  MARK_AS_COMPLETE: '/evaluations/completion',
  EVALUATIONS: '/evaluations',
  AUDIENCES: '/audiences',
} as const;

interface OjtListQuery {
  type: OjtRole;
  offset: number;
  fetchCount: number;
  searchText: string;
  /** Empty for all. */
  status: OjtStatus | '';
}

/** More entries follow a page that is truncated. */
type OjtListPage = Sent<{ data: OjtListEntry[]; isTruncated: boolean }>;

/** One of `OjtVerificationCodeStatus`. */
type OjtVerificationResult = Sent<{ result: string }>;

/** The code that the signed-in trainee can tell the evaluator now. */
export type OjtLiveCode = Sent<{ otp: string | number; name: string; conductedBy: string }>;

export type OjtCompletionResult = Sent<{ passResult: boolean; passPercentage: number }>;

/** The service of on-the-job trainings. An empty answer is a failure, unless it says something. */
export const OjtApi = {
  ojtCount: (signal?: AbortSignal) => ask<OjtCount>(OjtApiPaths.OJT_COUNT, { signal }),

  ojtList: ({ type, offset, fetchCount, searchText, status }: OjtListQuery, signal?: AbortSignal) =>
    ask<OjtListPage>(
      `?type=${type}&offset=${offset}&fetchCount=${fetchCount}&searchText=${part(searchText)}&status=${status}`,
      { signal },
    ),

  /** Asks the service to send the trainee a code, or to check the one that was typed. */
  verificationCodes: (
    ojtId: Id,
    codeType: OjtVerificationCodeType,
    action: OjtVerificationCodeAction,
    evaluateeId: Id,
    body: { code?: number } = { code: 0 },
  ) =>
    ask<OjtVerificationResult>(
      `/${part(ojtId)}${OjtApiPaths.VERIFICATION_CODES}/${codeType}/${action}/${part(evaluateeId)}`,
      { method: 'POST', body },
    ),

  /** Null while no code can be used. */
  getVerificationCodes: async (signal?: AbortSignal) =>
    (await requestJson<OjtLiveCode | null | undefined>(address(OjtApiPaths.VERIFICATION_CODES), {
      signal,
    })) ?? null,

  resetOjt: (ojtId: Id, evaluationId: Id, evaluateeId: Id) =>
    requestText(
      address(
        `${OjtApiPaths.RESET_PROGRESS}?ojtId=${part(ojtId)}&evaluationId=${part(evaluationId)}&evaluateeId=${part(evaluateeId)}`,
      ),
      { isChange: true },
    ),

  markOjtAsComplete: (evaluationId: Id, evaluateeId: Id) =>
    requestText(
      address(
        `${OjtApiPaths.MARK_AS_COMPLETE}?evaluationId=${part(evaluationId)}&evaluateeId=${part(evaluateeId)}`,
      ),
      { method: 'PUT' },
    ),

  getOjtCompletionDetails: (evaluationId: Id, evaluateeId: Id, signal?: AbortSignal) =>
    ask<OjtCompletionResult>(
      `${OjtApiPaths.EVALUATIONS}/${part(evaluationId)}${OjtApiPaths.AUDIENCES}/${part(evaluateeId)}`,
      { method: 'PUT', signal },
    ),
};

const part = encodeURIComponent;
const address = (path: string) => AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.OJT, path);

async function ask<Answer>(path: string, options?: JsonRequestOptions) {
  const answer = await requestJson<Answer | null | undefined>(address(path), options);
  if (!answer) throw new RequestError('unreadable', undefined, address(path));
  return answer;
}
