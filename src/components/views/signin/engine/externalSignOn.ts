import { AppConfig } from '@/core/AppConfig';
import { Base64 } from '@/core/base/Base64';
import { parseObject } from '@/core/base/json';
import { buildSettings } from '@/core/state/buildSettings';
import type { SignInRequest } from '@/core/user/SignInRequest';

import { postPlain } from './post';
import { FailureCodes, SignInRefused } from './SignInRefused';

const HR_MARK = '/HRMS';

const isHrToken = (token: string) => AppConfig.isGatohax() && token.endsWith(HR_MARK);

/** Whether a client's own service issued the token, and must be asked whom it stands for. */
export function isExternalToken(token: string) {
  if (!token || !AppConfig.getThirdPartySSOUrl()) return false;
  // One edition gets the server's own references too; those of its portal are Base64 of a record.
  return !AppConfig.isGatohax() || isHrToken(token) || !!parseObject(Base64.atob(token))?.Token;
}

/** The sign-in of the user whom that service vouches for: it needs no password. */
export async function askExternalService(token: string, signal: AbortSignal): Promise<SignInRequest> {
  const { username, dbPointer } = await (isHrToken(token) ? askHrSystem : askSignOnService)(token, signal);
  if (!username) throw new SignInRefused(FailureCodes.EXTERNAL_SESSION_EXPIRED);
  return { username, password: '', authManager: AppConfig.AuthManager.INTERNAL_LOGIN, dbPointer };
}

async function askSignOnService(token: string, signal: AbortSignal): Promise<SignInRequest> {
  const body = { data: token, dbPointer: AppConfig.getDbPointer() };
  const answer = await postPlain<{ status?: boolean; data?: string }>(AppConfig.getThirdPartySSOUrl(), body, {
    signal,
    isAnonymous: true,
  });
  const user = answer.status ? parseObject<{ userIdentifier?: string; dbPointer?: string }>(answer.data) : {};
  return { username: user?.userIdentifier, dbPointer: user?.dbPointer };
}

async function askHrSystem(token: string, signal: AbortSignal): Promise<SignInRequest> {
  const headers = [{ name: 'Authorization', value: token.slice(0, -HR_MARK.length) }];
  const url = buildSettings.HR_TOKEN_CHECK_URL ?? '';
  const employee = await postPlain<{ UniqueId?: string } | undefined>(url, undefined, {
    headers,
    signal,
    isAnonymous: true,
  });
  return { username: employee?.UniqueId, dbPointer: AppConfig.getDbPointer() };
}
